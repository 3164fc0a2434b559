using System.Numerics;

namespace Popups;

/// <summary>The coins of one of the first three. It opens and closes by itself.</summary>
public sealed class OstrelRaceRewardChestPopup : BasePopupHandler
{
    /// <summary>The count is written so large that it is right at a hundredth of its size.</summary>
    const float Count = 0.01f;

    RaceChest chest = null!;
    Label countText = null!;
    Image coin = null!;

    public sealed record Parameter(int Rank, IReadOnlyList<RewardInfo> RewardInfos);

    public override bool AutoCurtain => false;
    public override bool CanEscape() => false;

    public static Task AskAsync(int rank, IReadOnlyList<RewardInfo> rewardInfos) =>
        PopupManager.ShowAsync(nameof(OstrelRaceRewardChestPopup), new Parameter(rank, rewardInfos));

    public static Node Build() => Kit.Open<OstrelRaceRewardChestPopup>(popup =>
    {
        var night = Kit.Night();
        // Nothing below it hears a tap.
        night.Catches = true;
        popup.chest = RaceChest.Build().At(0, -110).Scaled(1.3f);
        popup.chest.Inside.Holds(popup.coin = Kit.Coin(2.6f, Shade.Tall));
        var count = Kit.Box(0, 0, popup.countText = Kit.Bright("", 110, Tone.Gold.Line)).At(0, 190);
        count.LocalScale = new Vector3(1 / Count);
        var rest = new Node("Rest").Fill().Holds(popup.chest, count).Add<Group>();
        popup.Node.Add<GainAnimation>(gain => (gain.Night, gain.Rest) = (night, rest));
        return [night, rest];
    });

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        if (param is not Parameter won) return;
        Show(won.Rank, won.RewardInfos[0].count);
        OpenAsync().Forget();
    }

    void Show(int rank, int coins)
    {
        chest.Close(rank);
        countText.Text = $"{coins}";
        countText.Node.LocalScale = coin.Node.LocalScale = Vector3.Zero;
        coin.At(0, 0);
    }

    async Task OpenAsync()
    {
        await Frame.Delay(500);
        _ = chest.Open();
        await Frame.Delay(300);
        SimpleSound.Play(SoundName.rewardbox_open);
        _ = coin.Node.ScaleTo(1, 0.4f, Ease.OutBack);
        _ = coin.Node.MoveTo(new Vector2(0, 390), 0.4f, Ease.OutBack);
        await Frame.Delay(700);
        _ = countText.Node.ScaleTo(Count, 0.2f);
        await Frame.Delay(1000);
        PopupManager.CloseByName(GetName());
    }
}
