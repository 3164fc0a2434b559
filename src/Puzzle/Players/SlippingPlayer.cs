namespace Tessaro;

/// <summary>Plays like another, but about one tap of so many goes to any free kart: people miss, hurry and dream.</summary>
public sealed class SlippingPlayer(ISolverAI player, int taps) : ISolverAI
{
    readonly PickRandomAvailableNormalPieceAI slip = new();

    public int GetIndexToInput(Controller controller) => (Dice.Range(0, taps) == 0 ? slip : player).GetIndexToInput(controller);
}
