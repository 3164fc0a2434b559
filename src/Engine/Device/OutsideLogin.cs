namespace Fennoway.Engine;

/// <summary>Stands in for the windows in which other companies let the player log in to their accounts. It answers as it is told.</summary>
public static class OutsideLogin
{
    sealed class State { public Func<string, Task<string?>> Ask = _ => Task.FromResult<string?>(null); }

    /// <summary>Gets the company's name and answers who has logged in: an empty text when it failed, none when the player cancelled.</summary>
    public static Func<string, Task<string?>> Ask { get => Run.Get<State>().Ask; set => Run.Get<State>().Ask = value; }
}
