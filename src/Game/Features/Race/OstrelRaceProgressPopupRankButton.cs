using KestromModule.PexoPool;

namespace Popups;

/// <summary>The medal of one of the first three.</summary>
public sealed class OstrelRaceProgressPopupRankButton : Recycler
{
    Image rankImage = null!;
    Label rankText = null!;

    public static OstrelRaceProgressPopupRankButton Build()
    {
        var medal = Kit.Medal(1, 1.14f);
        medal.Node.Add<OstrelRaceButtonTweener>();
        medal.Node.Add<Button>().Clicked += ButtonFeedback.Play;
        return medal.Node.Add<OstrelRaceProgressPopupRankButton>(button => (button.rankImage, button.rankText) = (medal.Ground, medal.Label));
    }

    public void SetRank(int rank)
    {
        if (rank is < 1 or > 3) return;
        var tone = Kit.MedalTone(rank);
        rankImage.Picture = Picture.Art("medal", tone.Values());
        (rankText.Text, rankText.Style) = ($"{rank}", rankText.Style with { Outline = Color.Of(tone.Line) });
    }
}
