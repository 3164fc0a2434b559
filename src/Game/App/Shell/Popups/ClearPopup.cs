using System.Numerics;
using KestromModule.Localization;
using Record;
using Tessaro;

namespace Popups;

/// A level is won: a few coins, and on to the next. The coins are the player's as soon as it is seen.
public sealed class ClearPopup : BasePopupHandler
{
    Label bonusCoinText = null!;
    Node karts = null!;

    public static Node Build()
    {
        var karts = BuildKarts();
        var root = Kit.Popup<ClearPopup>("", 530, closes: false, lift: -145, parts: popup =>
        [
            Kit.Bold("Bonus", color: Kit.Soft).At(0, -150),
            Kit.Coin(1.8f, Shade.High).Turned(6).At(-98, -238),
            Golden("+").At(8, -238),
            popup.bonusCoinText = Golden("", TextAlign.Left).At(34, -238),
            Kit.MainButton("NEXT", popup.OnClickClose).At(0, -406),
        ]);
        root.Get<ClearPopup>()!.karts = karts;
        var party = BuildParty(karts);
        root.Holds(party);
        party.ToBack();
        return root;
    }

    static Label Golden(string text, TextAlign align = TextAlign.Center)
    {
        var label = Kit.Bright(text, 96, Tone.Yellow.Line, align: align);
        label.Style = label.Style with { Color = Color.Of("#FFC21F") };
        return label;
    }

    static Node BuildKarts() => Kit.Box(0, 0,
        Kit.Kart(ColorIndex.Green, 2.1f, Shade.Tall).Turned(-16).At(-184, 60),
        Kit.Kart(ColorIndex.Red, 2.1f, Shade.Tall).Turned(16).At(184, 60),
        Kit.Kart(ColorIndex.Yellow, 3.3f, Shade.Tall).At(0, 104),
        Kit.Ribbon("LEVEL CLEAR!", 704, Tone.Green).At(0, -92));

    /// Behind and above the panel.
    static Node BuildParty(Node karts)
    {
        var confetti = new Node("Confetti") { Extent = new Vector2(700, 60) }.At(0, 0, Side.Top);
        confetti.Add<Particles>(Kit.Confetti);
        var stage = Kit.Box(0, 0, karts).At(0, 360);
        stage.Add<FitsScreen>(fits => fits.Width = 708);
        return new Node("Party").Fill().Holds(Kit.Rays(620, Color.Of("#6F8DFF"), 0.75f).At(0, 380), confetti, stage);
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        var levelIndex = (int)param!;
        SimpleSound.Play(SoundName.clear_appear);
        VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
        TitleHolder.title.Text = LocalizationHelper.Format("Level {0}", levelIndex + 1);
        bonusCoinText.Text = $"{ClearBonus.Of(levelIndex)}";
        ClearBonus.Give(levelIndex);
        SetTheme(levelIndex);
        karts.LocalScale = Vector3.Zero;
        karts.ScaleTo(1, 0.4f, Ease.OutBack);
    }
}
