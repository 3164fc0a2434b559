using System.Buffers.Binary;

namespace Fennoway.Engine;

/// The sound files that the game can read: Ogg and WAV.
static class SoundFile
{
    public static ISampleSource Open(string file)
    {
        var bytes = File.ReadAllBytes(file);
        return IsWav(file) ? new KeptSource(WavFile.Read(bytes)) : new OggSource(bytes);
    }

    /// In seconds, without decoding it.
    public static double Length(string file)
    {
        var bytes = File.ReadAllBytes(file);
        if (IsWav(file))
        {
            var samples = WavFile.Read(bytes);
            return (double)samples.Values.Length / samples.Channels / samples.Rate;
        }
        // The last page tells how many samples came before its end; the first one their rate.
        var last = bytes.AsSpan().LastIndexOf("OggS"u8);
        if (last < 0 || bytes.Length < 44) throw new InvalidDataException($"{Path.GetFileName(file)} is no Ogg file");
        return (double)BinaryPrimitives.ReadInt64LittleEndian(bytes.AsSpan(last + 6)) / BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(40));
    }

    static bool IsWav(string file) => Path.GetExtension(file) == ".wav";
}
