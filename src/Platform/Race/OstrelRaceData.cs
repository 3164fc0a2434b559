namespace KestromPlatform.OstrelRace.Template;

/// What is known of the race under way.
public sealed class OstrelRaceData;
