namespace Fennoway.Engine;

/// Rules over its node and all below it: one alpha for all together, and whether they hear the pointer.
public sealed class Group : Component
{
    public float Alpha { get; set; } = 1;
    public bool Catches { get; set; } = true;
    /// Buttons and other controls below it answer.
    public bool IsInteractable { get; set; } = true;
}
