using System.Buffers.Binary;

namespace LocalBackend.Creations;

/// <summary>
/// Holds pictures to the sizes that the game itself writes. A small file can hold any number of pixels, and whoever looks at a list of
/// creations has to unpack them all.
/// </summary>
internal static class PictureLimits
{
    /// <summary>That of the preview of a movie.</summary>
    private const int LongestSide = 1600;

    /// <summary>Those of the preview of a page.</summary>
    private const int MostPixels = 1200 * 1200;

    private const int JpegMarker = 0xFF;

    private static ReadOnlySpan<byte> PngSignature => [0x89, (byte)'P', (byte)'N', (byte)'G', (byte)'\r', (byte)'\n', 0x1A, (byte)'\n'];

    /// <summary>True also for what is no picture, which clients leave out.</summary>
    public static bool Allow(ReadOnlySpan<byte> file) =>
        SizeOf(file) is not var (width, height) || (width <= LongestSide && height <= LongestSide && width * height <= MostPixels);

    private static (long Width, long Height)? SizeOf(ReadOnlySpan<byte> file) =>
        file.StartsWith(PngSignature) ? SizeOfPng(file) : file is [JpegMarker, 0xD8, ..] ? SizeOfJpeg(file[2..]) : null;

    private static (long Width, long Height)? SizeOfPng(ReadOnlySpan<byte> file) =>
        file.Length < 24 ? null : (BinaryPrimitives.ReadUInt32BigEndian(file[16..]), BinaryPrimitives.ReadUInt32BigEndian(file[20..]));

    /// <summary>The size stands in the first segment that begins a frame.</summary>
    private static (long Width, long Height)? SizeOfJpeg(ReadOnlySpan<byte> segments)
    {
        while (segments.IndexOf((byte)JpegMarker) is >= 0 and var marker && segments.Length >= marker + 9)
        {
            segments = segments[(marker + 1)..];
            var kind = segments[0];
            if (kind is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC))
                return (BinaryPrimitives.ReadUInt16BigEndian(segments[6..]), BinaryPrimitives.ReadUInt16BigEndian(segments[4..]));

            // Some markers stand alone, and any number of them may fill a gap.
            if (kind is JpegMarker or 0 or 1 or (>= 0xD0 and <= 0xD9))
                continue;
            segments = segments[Math.Min(1 + BinaryPrimitives.ReadUInt16BigEndian(segments[1..]), segments.Length)..];
        }

        return null;
    }
}
