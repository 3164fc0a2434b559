namespace Tessaro;

/// <summary>Hears whether the way out from its tile is free.</summary>
public interface IReceiveActivation { Task OnActive(bool isActive); }
