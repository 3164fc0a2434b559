using System.Numerics;

namespace Tessaro;

// How many slots there are, and how many are left.
public partial class View
{
    Image extraPlace = null!;
    Image warningFrame = null!;
    Image tempPlate = null!;
    Image[] tempSlots = [];

    public void OnAddExtraSlot() => AddExtraSlotAsync().Forget();

    async Task AddExtraSlotAsync()
    {
        using var locked = new ScreenMultiLock();
        var slot = extraMemory.Node;
        ShowExtraSlot(true);
        slot.LocalScale = Vector3.Zero;
        slot.Size = new Vector2(0, MemoryRow.SlotHeight);
        SimpleSound.Play(SoundName.ready_extraslot1);
        await new Sequence(slot)
            .Append(slot.SizeTo(new Vector2(MemoryRow.SlotWidth, MemoryRow.SlotHeight), 0.5f))
            .Call(() =>
            {
                SimpleSound.Play(SoundName.ready_extraslot2);
                VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
                extraMemory.PlayParticle();
            })
            .Append(slot.ScaleTo(1, 0.3f, Ease.OutBack));
    }

    public void OnRemoveExtraSlot() => ShowExtraSlot(false);

    void ShowExtraSlot(bool isThere)
    {
        extraMemory.Node.Get<LayoutItem>()!.IsIgnored = !isThere;
        extraMemory.Slot.Active = isThere;
        Tween.Kill(extraPlace);
        extraPlace.FadeTo(isThere ? 0 : 1, 0.3f).Named(extraPlace);
    }

    public void OnRemainMemoryCount(int remainCount)
    {
        var isShort = remainCount < 2;
        // All are told: the last slot may have been another one before.
        for (var i = 0; i < MemoryViews.Length; i++) MemoryViews[i].Warn(isShort && i == Controller!.MaxMemoryCount - 1);
        Tween.Kill(warningFrame);
        warningFrame.FadeTo(isShort ? 1 : 0, 0.25f).Named(warningFrame);
    }

    /// <summary>As many slots as are filled, and never fewer than make a match.</summary>
    void ShowTempRow()
    {
        const float seconds = 0.2f;
        var filled = TempMemoryViews.Count(slot => !slot.IsEmpty);
        var shown = filled == 0 ? 0 : Math.Max(filled, 3);
        for (var i = 0; i < tempSlots.Length; i++) Fade(tempSlots[i], i < shown);
        Fade(tempPlate, shown > 0);
        if (shown > 0) tempPlate.Node.SizeTo(tempPlate.Node.Size with { X = MemoryRow.WidthOf(shown) }, tempPlate.Color.A > 0 ? seconds : 0).Named(tempPlate);

        static void Fade(Image part, bool isSeen)
        {
            Tween.Kill(part);
            part.FadeTo(isSeen ? 1 : 0, seconds).Named(part);
        }
    }
}
