namespace KestromModule.Utility;

public interface IProbabilityItem
{
    /// <summary>The weight of the item, as a part of the sum of all.</summary>
    int Probability { get; }
}
