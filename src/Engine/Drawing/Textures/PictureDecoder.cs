using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;
using Svg;
using Svg.Model;
using Svg.Skia;

namespace Engine.Drawing;

/// <summary>Decodes PNG, JPEG and SVG files. May run on any thread.</summary>
internal static class PictureDecoder
{
    /// <summary>The most pixels that a picture may have. A limit is needed because even a small file can claim any size.</summary>
    private const long MostPixels = 64L * 1024 * 1024;

    /// <summary>The most pixels that a picture from an unknown source may have. Large ones are decoded one at a time and then shrunk.</summary>
    private const long MostPixelsOfStrangers = 4096L * 4096;

    /// <summary>The most pixels that are kept of a picture from an unknown source. No screen needs more, and many may be shown at once.</summary>
    private const long MostPixelsShown = 1600L * 1000;

    private const int LongestSide = 16384;

    /// <summary>What a part of a PNG has beside its content: length, name and checksum.</summary>
    private const long PngFrame = 12;

    private static readonly Lock LargePicture = new();

    /// <summary>Neither a style sheet nor a font may come from outside: on Windows, only to look for such a file tells a foreign machine who is logged in here.</summary>
    private static readonly SvgParameters OnlyItself = new(null, null)
    {
        LoadOptions = new() { ExternalResources = SvgExternalResourcePolicy.SameDocumentAndDataOnly },
    };

    private static ReadOnlySpan<byte> PngSignature => [0x89, (byte)'P', (byte)'N', (byte)'G', (byte)'\r', (byte)'\n', 0x1A, (byte)'\n'];

    static PictureDecoder()
    {
        // A drawing from elsewhere must not access files or addresses.
        SvgDocument.ResolveExternalImages = ExternalType.None;
        SvgDocument.ResolveExternalElements = ExternalType.None;
        SvgDocument.ResolveExternalXmlEntites = ExternalType.None;
    }

    /// <param name="data">The content of the file.</param>
    /// <param name="name">The name of the picture for error messages.</param>
    /// <param name="longestSide">The length in pixels of a drawing's longer side; 0 for the drawing's own size.</param>
    public static SKImage Decode(byte[] data, string name, int longestSide) =>
        DecodedContent.Shared is { } shared
            ? shared.Picture(data, longestSide, () => DecodeAnew(data, name, longestSide))
            : DecodeAnew(data, name, longestSide);

    /// <summary>
    /// Decodes a PNG or JPEG from an unknown source. Drawings are refused: even a short one may
    /// take hours, or be nested so deeply that the program crashes.
    /// </summary>
    public static SKImage DecodeOfStranger(byte[] data, string name) => Decode(name, () =>
    {
        var picture = OnlyPicture(data);
        if (PixelsOf(picture) <= MostPixelsShown)
            return DecodePixels(picture, MostPixelsShown);

        lock (LargePicture)
        {
            using var whole = DecodePixels(picture, MostPixelsOfStrangers);
            return Shrink(whole);
        }
    });

    private static SKImage DecodeAnew(byte[] data, string name, int longestSide) =>
        Decode(name, () => IsDrawing(data) ? DecodeDrawing(data, longestSide) : DecodePixels(data, MostPixels));

    private static SKImage Decode(string name, Func<SKImage> decode)
    {
        try
        {
            return decode();
        }
        catch (Exception e)
        {
            throw new InvalidDataException($"The picture \"{name}\" cannot be read: {e.Message}", e);
        }
    }

    private static bool IsDrawing(ReadOnlySpan<byte> data)
    {
        if (data.StartsWith("\uFEFF"u8))
            data = data[3..];
        return data.TrimStart(" \t\r\n"u8).StartsWith("<"u8);
    }

    /// <summary>
    /// Leaves out what a PNG holds beside its pixels. The decoder would unpack all of it, and a small file can hold gigabytes. Files of other kinds,
    /// such as icons, may have a PNG inside.
    /// </summary>
    private static byte[] OnlyPicture(byte[] data)
    {
        if (data is [0xFF, 0xD8, 0xFF, ..])
            return data;
        if (!data.AsSpan().StartsWith(PngSignature))
            throw new InvalidDataException("it is no PNG or JPEG.");

        var kept = new MemoryStream(data.Length);
        kept.Write(PngSignature);
        for (var rest = data.AsSpan(PngSignature.Length); rest.Length >= PngFrame;)
        {
            var length = (int)Math.Min(BinaryPrimitives.ReadUInt32BigEndian(rest) + PngFrame, rest.Length);
            if (Encoding.ASCII.GetString(rest[4..8]) is "IHDR" or "PLTE" or "tRNS" or "IDAT" or "IEND")
                kept.Write(rest[..length]);
            rest = rest[length..];
        }

        return kept.ToArray();
    }

    private static long PixelsOf(byte[] data)
    {
        using var source = SKData.CreateCopy(data);
        using var codec = SKCodec.Create(source) ?? throw new InvalidDataException("its beginning is damaged.");
        return (long)codec.Info.Width * codec.Info.Height;
    }

    private static SKImage Shrink(SKImage whole)
    {
        var scale = Math.Sqrt(MostPixelsShown / (double)((long)whole.Width * whole.Height));
        using var small = new SKBitmap(ImageInfo(Math.Max(1, (int)(whole.Width * scale)), Math.Max(1, (int)(whole.Height * scale))));
        using var pixels = small.PeekPixels();
        if (!whole.ScalePixels(pixels, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)))
            throw new InvalidDataException("it cannot be made smaller.");

        small.SetImmutable();
        return SKImage.FromBitmap(small);
    }

    private static SKImage DecodePixels(byte[] data, long mostPixels)
    {
        using var source = SKData.CreateCopy(data);
        using var codec = SKCodec.Create(source) ?? throw new InvalidDataException("it is no PNG, JPEG or SVG.");
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        CheckSize(width, height, mostPixels);
        var alpha = codec.Info.AlphaType == SKAlphaType.Opaque ? SKAlphaType.Opaque : SKAlphaType.Premul;
        using var bitmap = new SKBitmap(ImageInfo(width, height).WithAlphaType(alpha));
        var result = codec.GetPixels(bitmap.Info, bitmap.GetPixels());
        if (result != SKCodecResult.Success)
            throw new InvalidDataException($"its content is damaged ({result}).");

        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    private static SKImage DecodeDrawing(byte[] data, int longestSide)
    {
        using var drawing = new SKSvg();
        using var stream = new MemoryStream(data);
        var picture = drawing.Load(stream, OnlyItself) ?? throw new InvalidDataException("the drawing is empty.");
        var area = picture.CullRect;
        if (!(area.Width > 0f && area.Height > 0f))
            throw new InvalidDataException("the drawing has no size.");

        var scale = longestSide > 0 ? longestSide / Math.Max(area.Width, area.Height) : 1f;
        CheckSize(area.Width * scale, area.Height * scale, MostPixels);
        var width = Math.Max(1, (int)MathF.Round(area.Width * scale));
        var height = Math.Max(1, (int)MathF.Round(area.Height * scale));
        using var surface = SKSurface.Create(ImageInfo(width, height));
        surface.Canvas.Scale(width / area.Width, height / area.Height);
        surface.Canvas.Translate(-area.Left, -area.Top);
        surface.Canvas.DrawPicture(picture);
        return surface.Snapshot();
    }

    /// <summary>Creates a picture from RGBA pixels in rows from bottom to top, with colours that are not premultiplied with alpha.</summary>
    public static SKImage FromPixels(ReadOnlySpan<byte> pixels, int width, int height)
    {
        var premultiplied = new byte[pixels.Length];
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var alpha = pixels[i + 3];
            premultiplied[i] = Multiply(pixels[i], alpha);
            premultiplied[i + 1] = Multiply(pixels[i + 1], alpha);
            premultiplied[i + 2] = Multiply(pixels[i + 2], alpha);
            premultiplied[i + 3] = alpha;
        }

        return FromPremultiplied(premultiplied, width, height);

        static byte Multiply(byte channel, byte alpha) => (byte)((channel * alpha + 127) / 255);
    }

    /// <summary>Creates a picture from premultiplied RGBA pixels in rows from bottom to top. The rows in the given memory are reversed.</summary>
    public static unsafe SKImage FromPremultiplied(Span<byte> pixels, int width, int height)
    {
        TurnOver(pixels, width * 4);
        using var bitmap = new SKBitmap(ImageInfo(width, height));
        fixed (byte* first = pixels)
        {
            using var source = new SKPixmap(bitmap.Info.WithColorType(SKColorType.Rgba8888), (nint)first);
            source.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes);
        }

        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>Returns RGBA pixels in rows from bottom to top.</summary>
    public static byte[] ToPixels(SKImage image, SKAlphaType alpha = SKAlphaType.Unpremul)
    {
        var row = image.Width * 4;
        var pixels = new byte[row * image.Height];
        var pin = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            var info = new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, alpha);
            if (!image.ReadPixels(info, pin.AddrOfPinnedObject(), row, 0, 0))
                throw new InvalidOperationException("The pixels of a picture could not be read.");
        }
        finally
        {
            pin.Free();
        }

        TurnOver(pixels, row);
        return pixels;
    }

    /// <summary>Copies a picture from the graphics card into memory.</summary>
    public static SKBitmap Copy(SKImage image)
    {
        var copy = new SKBitmap(ImageInfo(image.Width, image.Height));
        if (image.ReadPixels(copy.Info, copy.GetPixels(), copy.RowBytes, 0, 0))
            return copy;

        copy.Dispose();
        throw new InvalidOperationException("The pixels of a picture could not be read.");
    }

    /// <summary>Describes a picture in memory. Its order of colours is the one that the processor draws several times as fast as any other.</summary>
    public static SKImageInfo ImageInfo(int width, int height) => new(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);

    private static void TurnOver(Span<byte> pixels, int row)
    {
        Span<byte> held = new byte[row];
        for (var (low, high) = (0, pixels.Length - row); low < high; low += row, high -= row)
        {
            var first = pixels.Slice(low, row);
            var last = pixels.Slice(high, row);
            first.CopyTo(held);
            last.CopyTo(first);
            held.CopyTo(last);
        }
    }

    private static void CheckSize(float width, float height, long mostPixels)
    {
        if (width > LongestSide || height > LongestSide || width * (double)height > mostPixels)
            throw new InvalidDataException($"{width} x {height} pixels are too many.");
    }
}
