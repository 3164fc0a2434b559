using Popups;
using Record;
using Tessaro;
using ToastMessageSystem;

namespace Pages;

// Boosters: those that the player brings along, and those that they use while they play.
public sealed partial class PlayPage
{
    /// <summary>All while someone tries out their own level; else each on the level that opens it, every time.</summary>
    void FreeBoosters()
    {
        foreach (var booster in playBoosters) booster.IsFree = Param.fromEdit || booster.IsUnlockLevel(Param.levelIndex);
    }

    async Task IntroduceBoostersAsync()
    {
        foreach (var booster in playBoosters)
            if (booster.IsUnlockLevel(Param.levelIndex) && !TutorialPrefs.LevelIndex(Param.levelIndex).Shown())
                await BoosterItemPopup.AskAsync(new() { item = booster.GetItem(), isFree = true });
    }

    Task ApplyReadyBoostersAsync()
    {
        foreach (var booster in Param.selectedBoosters)
            switch (booster)
            {
                case BoosterIndex.ReadyBoosterMagnet: Use(new MagnetAbility(Controller!)); break;
                case BoosterIndex.ReadyBoosterExtraSlot: Controller!.AddExtraMemorySlot(); break;
            }
        return Task.CompletedTask;
    }

    /// <summary>There is no way back behind an ability.</summary>
    void Use(IAbility ability)
    {
        Controller!.InputAbility(ability);
        Controller.UndoHandler.Reset();
    }

    /// <summary>-1: the level that is shown.</summary>
    void UpdatePlayBooster(int levelIndex = -1)
    {
        if (levelIndex >= 0) levelIndexCache = levelIndex;
        foreach (var booster in playBoosters) booster.Refresh(levelIndexCache);
    }

    void OnClickUndo() => ClickAsync(PlayBoosterType.Undo, UndoAsync).Forget();
    void OnClickReturn() => ClickAsync(PlayBoosterType.Return, ReturnAsync).Forget();
    void OnClickShuffle() => ClickAsync(PlayBoosterType.Shuffle, ShuffleAsync).Forget();

    async Task ClickAsync(PlayBoosterType type, Func<PlayBoosterUI, Task> use)
    {
        var booster = playBoosters[(int)type];
        // A double click would use two.
        if (CurrentView.IsAnimation || Frame.Time - booster.ClickedAt < Pointer.DoubleClickSeconds) return;
        booster.ClickedAt = Frame.Time;
        ButtonFeedback.Play();
        var opensAt = booster.GetUnlockLevelOneBased();
        if (Param.levelIndex + 1 < opensAt) ToastMessage.Show(LocalizationHelper.Format("It will open at Level {0}", opensAt));
        else await use(booster);
    }

    async Task UndoAsync(PlayBoosterUI booster)
    {
        var isEmpty = Controller!.UndoHandler.IsEmpty;
        if (booster.IsFree && !isEmpty) Undo();
        else if (Wallet.GetItemCount(Item.PlayUndo) <= 0) await OfferAsync(Item.PlayUndo);
        else if (isEmpty) ToastMessage.Show(LocalizationHelper.GetString("There is nothing to undo."));
        else
        {
            Wallet.Use(Item.PlayUndo, 1);
            Undo();
            UpdatePlayBooster();
        }
    }

    async Task ReturnAsync(PlayBoosterUI booster)
    {
        if (!Controller!.CanReturn)
        {
            ToastMessage.Show(LocalizationHelper.GetString("There is no more room beside the row."));
            return;
        }
        if (!booster.IsFree && Wallet.GetItemCount(Item.PlayReturn) <= 0)
        {
            await OfferAsync(Item.PlayReturn);
            return;
        }
        if (!Controller.MoveToTempMemory())
        {
            ToastMessage.Show(LocalizationHelper.GetString("There is no kart in the row."));
            return;
        }
        if (!booster.IsFree) Wallet.Use(Item.PlayReturn, 1);
        SimpleSound.Play(SoundName.play_return);
        if (!booster.IsFree) UpdatePlayBooster();
    }

    async Task ShuffleAsync(PlayBoosterUI booster)
    {
        if (!Controller!.Tiles.Any(tile => tile.Piece is NormalPiece))
        {
            ToastMessage.Show(LocalizationHelper.GetString("There is no kart on the board."));
            return;
        }
        if (booster.IsFree)
        {
            SimpleSound.Play(SoundName.play_shuffle);
            VibrationHelper.PlayPreset(HapticPreset.Failure);
            Use(new ShuffleAbility(Controller!));
        }
        else if (Wallet.GetItemCount(Item.PlayShuffle) <= 0) await OfferAsync(Item.PlayShuffle);
        else
        {
            Wallet.Use(Item.PlayShuffle, 1);
            SimpleSound.Play(SoundName.play_shuffle);
            Use(new ShuffleAbility(Controller!));
            UpdatePlayBooster();
        }
    }

    void Undo()
    {
        SimpleSound.Play(SoundName.play_undo);
        Controller!.Undo();
    }

    async Task OfferAsync(Item item)
    {
        // What another booster has just been refused for would lie on the offer. That nothing can be saved is said only once, and stays.
        if (SettingsStore.IsKept) ToastMessage.Hide();
        await BoosterItemPopup.AskAsync(new() { item = item, karts = Controller!.CountToReturn });
        UpdatePlayBooster();
    }
}
