using System.IO.Compression;
using System.Text;

namespace KestromModule.Network;

public static class GZipCompressor
{
    public static byte[] Compress(string str)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal)) gzip.Write(Encoding.UTF8.GetBytes(str));
        return packed.ToArray();
    }

    public static string Decompress(byte[] cmpData)
    {
        using var reader = new StreamReader(new GZipStream(new MemoryStream(cmpData), CompressionMode.Decompress));
        return reader.ReadToEnd();
    }
}
