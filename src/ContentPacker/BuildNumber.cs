using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace ContentPacker;

/// <summary>
/// Makes a number of all sources, by which people see whether a game and its backend belong together. It is the same on each system, and short enough to be
/// compared at a glance.
/// </summary>
internal static class BuildNumber
{
    private const uint Lowest = 100_000;
    private const uint Highest = 999_999;

    /// <param name="list">A file with the path of each source in a line, in any order.</param>
    /// <param name="file">The file for the number.</param>
    public static void WriteTo(string file, string list)
    {
        var marks = File.ReadLines(list).AsParallel()
            .Select(path => Path.GetFileName(path) + Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(path))))
            .Order(StringComparer.Ordinal);
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(marks)));
        File.WriteAllText(file, $"{Lowest + BinaryPrimitives.ReadUInt32BigEndian(hash) % (Highest - Lowest + 1)}\n");
    }
}
