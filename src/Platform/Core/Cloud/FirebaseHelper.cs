namespace Pexmora;

/// <summary>Tells which cloud kit this build has.</summary>
public static class FirebaseHelper
{
    sealed class State { public string ImplementationType = nameof(FirebaseType.Implemented); }

    public static string ImplementationType { get => Run.Get<State>().ImplementationType; set => Run.Get<State>().ImplementationType = value; }
}
