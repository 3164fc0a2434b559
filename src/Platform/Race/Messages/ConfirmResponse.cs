/*
 * Adds nothing to Reply: result and reason are the whole answer.
 */
namespace KestromPlatform.Ostrel;

public sealed class ConfirmResponse : Reply;
