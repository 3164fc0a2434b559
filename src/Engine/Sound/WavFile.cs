using System.Buffers.Binary;
using System.Text;

namespace Fennoway.Engine;

/// <summary>A plain sound file: whole numbers of 8 to 32 bits, or real ones.</summary>
static class WavFile
{
    const int Real = 3;

    public static Samples Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || Name(file) != "RIFF") throw new InvalidDataException("This is no WAV file");
        int channels = 0, rate = 0, bits = 0, kind = 0;
        for (var rest = file[12..]; rest.Length >= 8;)
        {
            var length = Math.Min(BinaryPrimitives.ReadInt32LittleEndian(rest[4..]), rest.Length - 8);
            var part = rest.Slice(8, length);
            if (Name(rest) == "fmt ")
            {
                kind = BinaryPrimitives.ReadInt16LittleEndian(part);
                channels = BinaryPrimitives.ReadInt16LittleEndian(part[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(part[4..]);
                bits = BinaryPrimitives.ReadInt16LittleEndian(part[14..]);
            }
            if (Name(rest) == "data") return new Samples(Decode(part, bits, kind == Real), channels, rate);
            // Parts begin at even places.
            rest = rest[Math.Min(8 + length + length % 2, rest.Length)..];
        }
        throw new InvalidDataException("This WAV file holds no sound");
    }

    static string Name(ReadOnlySpan<byte> part) => Encoding.ASCII.GetString(part[..4]);

    static float[] Decode(ReadOnlySpan<byte> data, int bits, bool isReal)
    {
        var size = bits / 8;
        var values = new float[data.Length / size];
        for (var i = 0; i < values.Length; i++) values[i] = One(data.Slice(i * size, size), isReal);
        return values;
    }

    static float One(ReadOnlySpan<byte> b, bool isReal) => b.Length switch
    {
        1 => (b[0] - 128) / 128f,
        2 => BinaryPrimitives.ReadInt16LittleEndian(b) / 32768f,
        3 => (b[0] | b[1] << 8 | (sbyte)b[2] << 16) / 8388608f,
        4 when isReal => BinaryPrimitives.ReadSingleLittleEndian(b),
        4 => BinaryPrimitives.ReadInt32LittleEndian(b) / 2147483648f,
        _ => throw new InvalidDataException($"A WAV file of {b.Length * 8} bits cannot be read"),
    };
}
