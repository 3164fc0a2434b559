namespace Pexmora.Promotion;

/// May change the places for ads whenever they were read.
public interface IZoneUpdater
{
    void UpdateZone();
}
