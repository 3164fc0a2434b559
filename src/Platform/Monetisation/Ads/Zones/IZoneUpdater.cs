namespace Pexmora.Promotion;

/// <summary>May change the places for ads whenever they were read.</summary>
public interface IZoneUpdater
{
    void UpdateZone();
}
