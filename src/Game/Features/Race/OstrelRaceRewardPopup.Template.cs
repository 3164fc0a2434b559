using System.Numerics;

namespace Popups;

// Its looks: a chest in the night, and what jumps out of it.
public sealed partial class OstrelRaceRewardPopup
{
    const int Slots = 4;
    const float MedalSize = 2.2f;

    RaceChest chest = null!;
    OstrelRaceRewardPopupItemDrawer[] rewardDrawers = [];
    OstrelRaceProgressPopupRankButton medal = null!;
    PushButton claimButton = null!;
    Label descriptionTMP = null!;
    Finger finger = null!;
    Particles confetti = null!;
    Button clickableCurtain = null!;

    public static Node Build()
    {
        var root = new Node(nameof(OstrelRaceRewardPopup)).Fill();
        root.Add<Canvas>();
        var popup = root.Add<OstrelRaceRewardPopup>();
        popup.rewardDrawers = [.. Enumerable.Range(0, Slots).Select(_ => OstrelRaceRewardPopupItemDrawer.Build())];
        popup.chest = RaceChest.Build().At(0, -150).Scaled(1.3f);
        popup.chest.Inside.Holds([.. popup.rewardDrawers.Select(drawer => drawer.Node)]);
        popup.confetti = new Node("Confetti") { Extent = new Vector2(700, 60) }.At(0, 0, Side.Top).Add<Particles>(Kit.Confetti);
        popup.confetti.PlaysAtOnce = false;
        var stage = new Node("Stage").Fill().Holds(
            popup.chest,
            popup.confetti,
            popup.medal = OstrelRaceProgressPopupRankButton.Build().At(0, 320),
            popup.descriptionTMP = Kit.Bright("", 48, room: 640).At(0, 560),
            popup.BuildTouch(),
            popup.claimButton = Kit.MainButton("CLAIM", popup.OnClickClaim).At(0, -530),
            popup.finger = Finger.Build().At(30, -230));
        var night = Kit.Night();
        root.Add<OstrelRaceCustomScaleAnimation>(animation => (animation._curtain, animation._root, animation.inCurtainAlpha) = (night, stage, 1));
        return root.Holds(night, stage);
    }

    /// <summary>Over the chest, wherever it is pressed.</summary>
    Node BuildTouch()
    {
        var touch = new Node("Touch").Fill();
        touch.Add<Image>(image => image.Color = Color.Clear);
        clickableCurtain = touch.Add<Button>();
        clickableCurtain.Clicked += OnClickChestCurtain;
        return touch;
    }

    void Show(int rank, IReadOnlyList<KeyValuePair<string, int>> rewards)
    {
        descriptionTMP.Text = LocalizationHelper.Format("Congratulations!\nYou finished {0} in the race!", OstrelRaceManager.PlaceName(rank));
        clickableCurtain.IsInteractable = chest.Node.Active = false;
        claimButton.Node.Active = finger.Node.Active = false;
        medal.Node.Active = rank < 4;
        medal.Scaled(MedalSize).SetRank(rank);
        for (var i = 0; i < Slots; i++)
        {
            rewardDrawers[i].Node.Active = i < rewards.Count;
            rewardDrawers[i].Node.LocalScale = Vector3.Zero;
            if (i < rewards.Count) rewardDrawers[i].DrawReward(rewards[i].Key, rewards[i].Value);
        }
        chest.Close(rank);
    }

    async Task AnimateChestOn()
    {
        chest.Node.Active = true;
        await chest.Appear();
        clickableCurtain.IsInteractable = true;
        _ = chest.Shake();
        finger.Node.Active = true;
        _ = finger.Node.ScaleTo(0.9f, 0.4f, Ease.OutSine).Loop(backAndForth: true);
    }

    async Task AnimateChestOpen()
    {
        finger.Node.Active = false;
        _ = chest.Open();
        _ = medal.Node.ScaleTo(0, 0.25f, Ease.InBack);
        await Frame.Delay(300);
        confetti.Play();
        var shown = rewardDrawers.Where(drawer => drawer.Node.Active).ToArray();
        for (var i = 0; i < shown.Length; i++) JumpOut(shown[i], i, shown.Length);
        await Frame.Delay(700);
        claimButton.Node.Active = clickableCurtain.IsInteractable = true;
        claimButton.Node.LocalScale = Vector3.Zero;
        _ = claimButton.Node.ScaleTo(1, 0.3f, Ease.OutBack);
    }

    /// <summary>One after another, to a bow over the chest. One alone is larger.</summary>
    static void JumpOut(Node thing, int index, int count)
    {
        var aside = index - (count - 1) / 2f;
        thing.Anchored = Vector2.Zero;
        new Sequence(thing)
            .Insert(0.08f * index, thing.MoveTo(new Vector2(170 * aside, 324 - 36 * aside * aside), 0.45f, Ease.OutBack))
            .Insert(0.08f * index, thing.ScaleTo(count == 1 ? 1.4f : 1, 0.45f, Ease.OutBack));
    }
}
