namespace Fennoway.Engine;

/// <summary>A sound file. A short one is decoded once; music is decoded while it plays.</summary>
sealed class Clip
{
    const double LongestKept = 10;

    readonly string file;
    readonly Lazy<Task<Samples>> samples;

    Clip(string file)
    {
        this.file = file;
        Seconds = SoundFile.Length(file);
        samples = new(() => Task.Run(() => Samples.All(SoundFile.Open(file))));
    }

    public double Seconds { get; }

    /// <summary>None where the file is missing or damaged.</summary>
    public static Clip? Find(string name)
    {
        try
        {
            foreach (var kind in new[] { "ogg", "wav" })
                if (Resources.PathOf($"sound/{name}.{kind}") is var file && File.Exists(file))
                    return new Clip(file);
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException) { Log.Error(e.Message); }
        return null;
    }

    /// <summary>The track is silent until its sound is there, and no frame waits for it.</summary>
    public async Task OpenFor(Track track)
    {
        try
        {
            track.Source = Seconds > LongestKept
                ? await Task.Run(() => SoundFile.Open(file)).ConfigureAwait(false)
                : new KeptSource(await samples.Value.ConfigureAwait(false));
        }
        catch
        {
            track.IsStopped = true;
            throw;
        }
    }
}
