using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Pexmora;

namespace KestromModule.Utility;

/// <summary>Splits the players into groups: the same device always falls into the same one.</summary>
public static class UserUniqueIndex
{
    sealed class State { public byte[]? Hash; }

    public static byte[] HashedVid => Run.Get<State>().Hash ??= MD5.HashData(Encoding.ASCII.GetBytes(AppProfile.Current.VID));

    /// <summary>From 0 up to, but never, max.</summary>
    public static int GetUniqueIndex(int max)
    {
        var number = BinaryPrimitives.ReadInt32LittleEndian(HashedVid);
        return (number < 0 ? unchecked(-number) : number) % max;
    }
}
