namespace KestromModule.PexoSound;

public enum IOSVibrationType { NONE = -1, LIGHT, MIDIUM, HEAVY }
