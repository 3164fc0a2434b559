namespace Fennoway.Game;

/// <summary>A small bubble that tells what is in a chest. Any press closes it. Nothing uses it yet.</summary>
public sealed class RewardInfoBox : Component
{
    const float Cell = 130, Height = 150;

    RewardDrawer[] rewardViewer = [];

    public static RewardInfoBox Build(int most = 3)
    {
        var ground = Kit.Plate(most * Cell + 40, Height, Tone.Cream, 32, 8, Shade.Lift).Named("Reward Info");
        var box = ground.Node.Add<RewardInfoBox>();
        box.rewardViewer = [.. Enumerable.Range(0, most).Select(_ => RewardDrawer.Build().Scaled(0.38f))];
        var row = Kit.Row(most * Cell, Height, 0).At(0, 8);
        foreach (var viewer in box.rewardViewer) row.Holds(Kit.Box(Cell, Height, viewer));
        ground.Holds(row);
        return box;
    }

    public void Setup(RewardInfo[] rewards)
    {
        Debugger.Assert(rewardViewer.Length >= rewards.Length, "RewardInfoBox :: Setup : Index Out Of Range RewardViewer)");
        for (var i = 0; i < rewardViewer.Length; i++)
        {
            rewardViewer[i].Node.Parent!.Active = i < rewards.Length;
            if (i < rewards.Length) rewardViewer[i].DrawReward(rewards[i]);
        }
        Hide();
    }

    public void Show()
    {
        Node.Active = true;
        Node.LocalScale = new System.Numerics.Vector3(0.5f, 0.3f, 0);
        Node.ScaleTo(1, 0.25f, Ease.OutBack);
    }

    public void Hide() => Node.Active = false;

    public void OnClick()
    {
        if (Node.Active) Hide();
        else Show();
    }

    protected override void EachFrame()
    {
        if (Controls.WentDown("MouseLeft")) Hide();
    }
}
