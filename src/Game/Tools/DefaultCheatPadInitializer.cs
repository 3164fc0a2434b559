using System.Numerics;

namespace KestromModule.CheatPad;

public sealed class DefaultCheatPadInitializer : ICheatPadInitializer
{
    public List<ICheatPadViewCreator> CheatPadViewCreators => [new CheatViewCreator(), new SolverViewCreator(), new PlayRecordViewCreator()];
    public Vector2 ReferenceScale => new(720);
}
