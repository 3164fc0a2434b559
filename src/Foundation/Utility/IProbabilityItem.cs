namespace KestromModule.Utility;

public interface IProbabilityItem
{
    /// The weight of the item, as a part of the sum of all.
    int Probability { get; }
}
