/*
 * Gives the cheat pad its Solver tab, with a prefab that must be named like the class SolverView.
 */
namespace KestromModule.CheatPad;

public sealed class SolverViewCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "Solver";
    public string GetPrefabName() => nameof(SolverView);
}
