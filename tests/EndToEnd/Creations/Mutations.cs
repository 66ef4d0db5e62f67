/*
 * Makes damaged copies of a byte array for tests of readers. Of copies the original and applies
 * one or two random changes through Change, yielding each copy only when it is asked for.
 */
namespace EndToEnd.Creations;

internal static class Mutations
{
    private static readonly int[] Extremes = [0, 1, -1, 255, 65_536, 200_000_000, int.MaxValue, int.MinValue, 0x7F7FFFFF, 0x7F800000];

    /// <summary>Copies that are cut, spliced or overwritten; the same ones in every run.</summary>
    public static IEnumerable<byte[]> Of(byte[] original, int count)
    {
        // The count is also the seed, so another count gives other copies.
        var random = new Random(count);
        for (var i = 0; i < count; i++)
        {
            var bytes = original.ToList();
            // More than four bytes must be left, so that the position is valid and four bytes can
            // be overwritten there.
            for (var changes = random.Next(1, 3); changes > 0 && bytes.Count > 4; changes--)
                Change(bytes, random.Next(bytes.Count - 4), random);
            yield return [.. bytes];
        }
    }

    private static void Change(List<byte> bytes, int at, Random random)
    {
        var length = random.Next(1, Math.Min(40, bytes.Count - at));
        switch (random.Next(10))
        {
            case 0:
                bytes.RemoveRange(at, bytes.Count - at);
                break;
            case 1:
                bytes.RemoveRange(at, length);
                break;
            case 2:
                bytes.InsertRange(random.Next(bytes.Count), bytes.GetRange(at, length));
                break;
            case < 6:
                bytes.RemoveRange(at, 4);
                bytes.InsertRange(at, BitConverter.GetBytes(Extremes[random.Next(Extremes.Length)]));
                break;
            default:
                // Half of the time the new byte is below 24, otherwise it can be any value.
                bytes[at] = (byte)random.Next(random.Next(2) == 0 ? 24 : 256);
                break;
        }
    }
}
