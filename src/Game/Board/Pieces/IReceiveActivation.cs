namespace Tessaro;

/// Hears whether the way out from its tile is free.
public interface IReceiveActivation { Task OnActive(bool isActive); }
