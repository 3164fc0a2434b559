namespace KestromModule.PexoSound;

/// <summary>Sounds as the player has set them: switches and volumes, kept in the settings. Nothing uses it yet.</summary>
public static class PexoSoundHelper
{
    sealed class State
    {
        public bool enableSFX, enableBGM, enableHaptic;
        public float volumeMaster, volumeSFX, volumeBGM;
        public bool isRead;
    }

    /// <summary>The first use reads the settings and readies the player.</summary>
    static State My
    {
        get
        {
            var state = Run.Get<State>();
            if (!state.isRead) Read(state);
            return state;
        }
    }

    static void Read(State state)
    {
        state.isRead = true;
        state.enableSFX = IsOn("Sound.enableSFX");
        state.enableBGM = IsOn("Sound.enableBGM");
        state.enableHaptic = IsOn("Sound.enableHaptic");
        state.volumeMaster = SettingsStore.GetFloat("Sound.volumeMaster", 1);
        state.volumeSFX = SettingsStore.GetFloat("Sound.volumeSFX", 1);
        state.volumeBGM = SettingsStore.GetFloat("Sound.volumeBGM", 1);
        PexoSound.Instance.Initialize();
        Vibration.Instance.Initialize();
        PexoSound.Instance.SetVolumeSFX(state.volumeSFX);
        PexoSound.Instance.SetVolumeBGM(state.volumeBGM);
        Speaker.Volume = state.volumeMaster;
    }

    static bool IsOn(string key) => SettingsStore.GetInt(key, 1) == 1;

    public static bool EnableSFX { get => My.enableSFX; set => Keep("Sound.enableSFX", ref My.enableSFX, value); }
    public static bool EnableHaptic { get => My.enableHaptic; set => Keep("Sound.enableHaptic", ref My.enableHaptic, value); }

    public static bool EnableBGM
    {
        get => My.enableBGM;
        set
        {
            if (Keep("Sound.enableBGM", ref My.enableBGM, value) && !value) StopBGMAll();
        }
    }

    public static float VolumeMaster
    {
        get => My.volumeMaster;
        set
        {
            if (Keep("Sound.volumeMaster", ref My.volumeMaster, value)) Speaker.Volume = value;
        }
    }

    public static float VolumeSFX
    {
        get => My.volumeSFX;
        set
        {
            if (Keep("Sound.volumeSFX", ref My.volumeSFX, value)) PexoSound.Instance.SetVolumeSFX(value);
        }
    }

    public static float VolumeBGM
    {
        get => My.volumeBGM;
        set
        {
            if (Keep("Sound.volumeBGM", ref My.volumeBGM, value)) PexoSound.Instance.SetVolumeBGM(value);
        }
    }

    /// <summary>False when nothing changes.</summary>
    static bool Keep<T>(string key, ref T held, T value) where T : struct
    {
        if (held.Equals(value)) return false;
        held = value;
        if (value is float volume) SettingsStore.SetFloat(key, volume);
        else SettingsStore.SetInt(key, value is true ? 1 : 0);
        SettingsStore.Save();
        return true;
    }

    public static void PlayBGM(string clipName, int channel = 0, bool loop = true, bool useFade = true, float volume = 1)
    {
        if (EnableBGM) PexoSound.Instance.PlayBGM(clipName, VolumeBGM * volume, channel, loop, useFade);
    }

    public static void StopBGM(int channel = 0, bool useFade = true, float fadeTime = 0.5f) =>
        PexoSound.Instance.StopBGM(channel, useFade, fadeTime);

    public static void StopBGMAll(bool useFade = true) => PexoSound.Instance.StopBGMAll(useFade);

    public static void Play(string clipName, bool loop = false, float pitch = 1, float minimumInterval = 0) =>
        Play(clipName, 1, loop, pitch, minimumInterval);

    public static void Play(string clipName, float volume, bool loop = false, float pitch = 1, float minimumInterval = 0)
    {
        if (EnableSFX) PexoSound.Instance.Play(clipName, VolumeSFX * volume, loop, pitch, minimumInterval);
    }

    /// <summary>Not while it is heard already.</summary>
    public static void PlayOnce(string clipName, float volume = 1, bool loop = false, float pitch = 1)
    {
        if (!IsPlaying(clipName)) Play(clipName, volume, loop, pitch);
    }

    public static bool IsPlaying(string clipName) => PexoSound.Instance.IsPlaying(clipName);
    public static void Stop(string clipName) => PexoSound.Instance.Stop(clipName);
    public static void StopAll() => PexoSound.Instance.StopAll();
    public static void SetMaxChannelForClip(string clipName, int maxChn) => PexoSound.Instance.SetMaxChannelForClip(clipName, maxChn);

    public static void Vibrate(long androidMillisecs, IOSVibrationType iosVibrationType)
    {
        if (EnableHaptic && Vibration.Instance.IsHapticSupported) Vibration.Instance.Vibrate(androidMillisecs, iosVibrationType);
    }
}
