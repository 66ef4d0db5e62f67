using System.Buffers.Binary;

namespace LocalBackend.Creations;

/// <summary>
/// Refuses pictures that are larger than those of the game. A small file can contain a huge number of pixels, which everybody who opens
/// a list of creations would have to unpack.
/// </summary>
internal static class PictureLimits
{
    /// <summary>Longest side of a picture in pixels. Previews of movies have this size.</summary>
    private const int LongestSide = 1600;

    /// <summary>Most pixels of a picture. Previews of pages have this size.</summary>
    private const int MostPixels = 1200 * 1200;

    private const int JpegMarker = 0xFF;

    private static ReadOnlySpan<byte> PngSignature => [0x89, (byte)'P', (byte)'N', (byte)'G', (byte)'\r', (byte)'\n', 0x1A, (byte)'\n'];

    /// <summary>Whether a file is small enough. Files that are no pictures are allowed, because clients ignore them.</summary>
    public static bool Allow(ReadOnlySpan<byte> file) =>
        SizeOf(file) is not var (width, height) || (width <= LongestSide && height <= LongestSide && width * height <= MostPixels);

    private static (long Width, long Height)? SizeOf(ReadOnlySpan<byte> file) =>
        file.StartsWith(PngSignature) ? SizeOfPng(file) : file is [JpegMarker, 0xD8, ..] ? SizeOfJpeg(file[2..]) : null;

    private static (long Width, long Height)? SizeOfPng(ReadOnlySpan<byte> file) =>
        file.Length < 24 ? null : (BinaryPrimitives.ReadUInt32BigEndian(file[16..]), BinaryPrimitives.ReadUInt32BigEndian(file[20..]));

    /// <summary>Finds the size of a JPEG picture, which is in the first segment that begins a frame.</summary>
    private static (long Width, long Height)? SizeOfJpeg(ReadOnlySpan<byte> segments)
    {
        while (segments.IndexOf((byte)JpegMarker) is >= 0 and var marker && segments.Length >= marker + 9)
        {
            segments = segments[(marker + 1)..];
            var kind = segments[0];
            if (kind is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC))
                return (BinaryPrimitives.ReadUInt16BigEndian(segments[6..]), BinaryPrimitives.ReadUInt16BigEndian(segments[4..]));

            // These markers have no length, and any number of them may stand between two segments.
            if (kind is JpegMarker or 0 or 1 or (>= 0xD0 and <= 0xD9))
                continue;
            segments = segments[Math.Min(1 + BinaryPrimitives.ReadUInt16BigEndian(segments[1..]), segments.Length)..];
        }

        return null;
    }
}
