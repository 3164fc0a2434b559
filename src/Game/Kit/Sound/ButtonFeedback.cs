namespace Fennoway.Game;

/// <summary>What the player hears and feels of every button that they press.</summary>
public static class ButtonFeedback
{
    public static void Play()
    {
        SimpleSound.Play(SoundName.button_click);
        VibrationHelper.PlayButton();
    }
}
