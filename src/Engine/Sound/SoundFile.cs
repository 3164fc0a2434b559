using System.Buffers.Binary;

namespace Fennoway.Engine;

/// <summary>The sound files that the game can read: Ogg and WAV.</summary>
static class SoundFile
{
    const int LargestPage = 65307;

    public static ISampleSource Open(string file)
    {
        var bytes = File.ReadAllBytes(file);
        return IsWav(file) ? new KeptSource(WavFile.Read(bytes)) : new OggSource(bytes);
    }

    /// <summary>In seconds, without decoding it. Of music only both ends are read: a frame may be waiting.</summary>
    public static double Length(string file)
    {
        if (IsWav(file))
        {
            var samples = WavFile.Read(File.ReadAllBytes(file));
            return (double)samples.Values.Length / samples.Channels / samples.Rate;
        }
        using var stream = File.OpenRead(file);
        Span<byte> first = stackalloc byte[44];
        if (stream.ReadAtLeast(first, first.Length, throwOnEndOfStream: false) < first.Length) throw NoOgg(file);
        var end = new byte[Math.Min(stream.Length, LargestPage)];
        stream.Seek(-end.Length, SeekOrigin.End);
        stream.ReadExactly(end);
        // The last page tells how many samples came before its end; the first one their rate.
        var last = end.AsSpan().LastIndexOf("OggS"u8);
        if (last < 0) throw NoOgg(file);
        return (double)BinaryPrimitives.ReadInt64LittleEndian(end.AsSpan(last + 6)) / BinaryPrimitives.ReadInt32LittleEndian(first[40..]);
    }

    static InvalidDataException NoOgg(string file) => new($"{Path.GetFileName(file)} is no Ogg file");

    static bool IsWav(string file) => Path.GetExtension(file) == ".wav";
}
