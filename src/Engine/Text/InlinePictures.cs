namespace Fennoway.Engine;

/// What "picture" and "sprite" tags of texts show: a registered picture, or else the drawing of that name.
public static class InlinePictures
{
    sealed class State { public readonly Dictionary<string, Picture> Known = []; }

    public static void Register(string name, Picture picture) => Run.Get<State>().Known[name] = picture;

    public static Picture? Of(string name) =>
        Run.Get<State>().Known.TryGetValue(name, out var picture) ? picture : Picture.HasArt(name) ? Picture.Art(name) : null;
}
