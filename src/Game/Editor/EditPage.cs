using KestromModule.Ombrel;

namespace Pages;

/// Where levels are edited. There is none yet.
public abstract class EditPage : PageHandler;
