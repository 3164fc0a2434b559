using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Pexmora;

namespace KestromModule.Utility;

/// Splits the players into groups: the same device always falls into the same one.
public static class UserUniqueIndex
{
    sealed class State { public byte[]? Hash; }

    public static byte[] HashedVid => Run.Get<State>().Hash ??= MD5.HashData(Encoding.ASCII.GetBytes(AppProfile.Current.VID));

    /// From 0 up to, but never, max.
    public static int GetUniqueIndex(int max)
    {
        var number = BinaryPrimitives.ReadInt32LittleEndian(HashedVid);
        return (number < 0 ? unchecked(-number) : number) % max;
    }
}
