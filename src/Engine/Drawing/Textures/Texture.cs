using System.Buffers;
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A picture for drawing. Its origin is the lower-left corner.</summary>
public class Texture : EngineObject
{
    /// <summary>Leaves the choice among smaller copies of a picture to the graphics driver.</summary>
    internal const int AllHalvings = -1;

    /// <summary>Pixels with less alpha than this, of 255, count as shadows or soft edges of lines.</summary>
    private const int LeastInk = 96;

    internal static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>For drawing a copy of the right size. In memory, this is twice as fast as choosing among several copies.</summary>
    internal static readonly SKSamplingOptions Even = new(SKFilterMode.Linear);

    private SKImage? image;
    private readonly Dictionary<(bool Repeats, int Halvings), SKShader> shaders = [];
    private readonly Dictionary<int, SKImage> halved = [];
    private byte[]? pixels;
    private byte[]? encoded;
    private volatile bool wasWanted = true;
    private volatile bool staysReady;

    public Texture(SKImage image, string name = "")
    {
        this.image = image;
        (Width, Height) = (image.Width, image.Height);
        Name = name;
    }

    /// <summary>Creates a transparent texture.</summary>
    public Texture(int width, int height, TextureFormat format = TextureFormat.RGBA32)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(width, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(height, 1);
        pixels = new byte[TextureFormat.RGBA32.ByteLength(width, height)];
        Width = width;
        Height = height;
        Format = format;
        if (format != TextureFormat.RGBA32 && !(format == TextureFormat.Block4x4 && BlockCodec.Fits(width, height)))
            throw new ArgumentException($"A texture of {width} x {height} pixels cannot be kept as {format}.");
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Whether the picture is known to have no transparent pixel.</summary>
    public bool IsOpaque => Image.AlphaType == SKAlphaType.Opaque;

    public TextureFormat Format { get; private set; } = TextureFormat.RGBA32;

    /// <summary>The present picture. It belongs to the texture and is replaced when pixels are written.</summary>
    public SKImage Image
    {
        get
        {
            ThrowIfDestroyed();
            wasWanted = true;
            return image ??= pixels is null ? PictureDecoder.Decode(encoded!, Name, 0) : PictureDecoder.FromPixels(pixels, Width, Height);
        }
    }

    private byte[] Pixels
    {
        get
        {
            ThrowIfDestroyed();
            return pixels ??= PictureDecoder.ToPixels(Image);
        }
    }

    /// <summary>Reads a PNG, JPEG or SVG file. An SVG is converted to pixels once, with the given length of its longer side.</summary>
    public static Texture Load(string path, int longestSide = 0) =>
        Decode(File.ReadAllBytes(path), Path.GetFileNameWithoutExtension(path), longestSide);

    /// <summary>Decodes the content of a PNG, JPEG or SVG file. May run on any thread.</summary>
    /// <exception cref="InvalidDataException">The picture is damaged; the message names it.</exception>
    public static Texture Decode(byte[] data, string name, int longestSide = 0) =>
        new(PictureDecoder.Decode(data, name, longestSide), name);

    /// <summary>
    /// Decodes a picture that comes with the program and may be needed at any time. While nothing
    /// shows a large one, only its file content stays in memory; see <see cref="IdlePictures"/>.
    /// </summary>
    internal static Texture DecodeContent(byte[] data, string name)
    {
        var texture = Decode(data, name);
        if (App.Current?.Stage.IdlePictures.Add(texture) == true)
            texture.encoded = data;
        return texture;
    }

    /// <summary>Decodes the content of a PNG or JPEG file from an unknown source. May run on any thread.</summary>
    /// <exception cref="InvalidDataException">The picture is damaged, too large or a drawing; the message names it.</exception>
    public static Texture DecodeOfStranger(byte[] data, string name) => new(PictureDecoder.DecodeOfStranger(data, name), name);

    /// <summary>Decodes a picture on another thread.</summary>
    public static Task<Texture> DecodeAsync(byte[] data, string name) => Task.Run(() => Decode(data, name));

    /// <summary>Creates a texture from data that <see cref="GetRawData"/> has returned for another one. May run on any thread.</summary>
    /// <exception cref="InvalidDataException">The data does not fit the size and the format.</exception>
    public static Texture FromRawData(byte[] data, int width, int height, TextureFormat format, string name = "")
    {
        CheckLength(data, width, height, format, name);
        return new Texture(ToImage(data, width, height, format), name) { Format = format };
    }

    public byte[] EncodePng()
    {
        using var data = Image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>Returns the picture as a JPEG file. Transparent parts turn black.</summary>
    public byte[] EncodeJpeg(int quality = 75)
    {
        using var data = Image.Encode(SKEncodedImageFormat.Jpeg, quality);
        return data.ToArray();
    }

    /// <summary>Returns all pixels in rows from bottom to top. Their colours are not premultiplied with alpha.</summary>
    public Color[] GetPixels()
    {
        var bytes = Pixels;
        var colors = new Color[Width * Height];
        for (var i = 0; i < colors.Length; i++)
            colors[i] = ColorAt(bytes, i * 4);
        return colors;
    }

    public Color GetPixel(int x, int y) => ColorAt(Pixels, OffsetOf(x, y));

    /// <summary>Whether the pixel at a position from the lower-left corner can be seen. This does not copy the other pixels.</summary>
    internal bool IsPaintedAt(int x, int y)
    {
        using var seen = Image.PeekPixels();
        return seen is null || seen.GetPixelColor(Math.Clamp(x, 0, Width - 1), Height - 1 - Math.Clamp(y, 0, Height - 1)).Alpha > LeastInk;
    }

    public void SetPixels(ReadOnlySpan<Color> colors)
    {
        if (colors.Length != Width * Height)
            throw new ArgumentException($"{this} has {Width * Height} pixels, not {colors.Length}.");

        var bytes = Pixels;
        for (var i = 0; i < colors.Length; i++)
            Write(bytes, i * 4, colors[i]);
        MarkWritten();
    }

    public void SetPixel(int x, int y, Color color)
    {
        Write(Pixels, OffsetOf(x, y), color);
        MarkWritten();
    }

    /// <summary>Returns the pixels in the layout of <see cref="Format"/>, in rows from bottom to top.</summary>
    public byte[] GetRawData()
    {
        if (Format == TextureFormat.RGBA32)
            return [.. Pixels];

        return BlockCodec.Encode(PictureDecoder.ToPixels(Image, SKAlphaType.Premul), Width, Height);
    }

    /// <summary>Sets the pixels from data that <see cref="GetRawData"/> has returned for a texture of the same size and format.</summary>
    public void SetRawData(ReadOnlySpan<byte> data)
    {
        ThrowIfDestroyed();
        CheckLength(data, Width, Height, Format, Name);
        if (Format == TextureFormat.RGBA32)
            pixels = data.ToArray();
        else
            Replace(ToImage(data, Width, Height, Format));
        MarkWritten();
    }

    /// <summary>Makes the raw data a quarter as long from now on, if both sides of the picture are multiples of 4.</summary>
    public void CompressIfPossible()
    {
        if (BlockCodec.Fits(Width, Height))
            Format = TextureFormat.Block4x4;
    }

    /// <summary>Decodes the picture now if necessary, so that the frame that shows it is not held up. May run on any thread.</summary>
    public void GetReady() => _ = Image;

    /// <summary>
    /// Decodes the picture and keeps it decoded even while nothing shows it. For pictures that
    /// take long to decode but must appear at once.
    /// </summary>
    public void StayReady()
    {
        staysReady = true;
        GetReady();
    }

    /// <summary>Converts texture coordinates from 0 to 1, starting at the lower-left corner, to the pixels that meshes use.</summary>
    public Vector2 ToPixels(Vector2 uv) => new(uv.X * Width, (1f - uv.Y) * Height);

    /// <summary>
    /// Returns a shader that paints with the picture. Beyond its edges, the picture repeats or its outermost
    /// pixels continue. If it is shown much smaller, a copy is used that was halved the given number of times.
    /// </summary>
    internal virtual SKShader ShaderFor(bool repeats, int halvings)
    {
        MarkWanted();
        Refresh();
        if (!shaders.TryGetValue((repeats, halvings), out var shader))
            shaders[(repeats, halvings)] = shader = CreateShader(repeats ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp, halvings);
        return shader;
    }

    /// <summary>Returns the picture or, if it is shown much smaller, a copy that was halved the given number of times.</summary>
    internal SKImage ImageFor(int halvings)
    {
        MarkWanted();
        Refresh();
        return Halved(halvings);
    }

    internal void MarkWanted() => wasWanted = true;

    /// <summary>Releases the pixels if they can be decoded again and were not used since the last call.</summary>
    /// <returns>The number of bytes. The garbage collector frees them later, because another thread may still be reading them.</returns>
    internal long LetGoIfIdle()
    {
        if (wasWanted || staysReady || encoded is null || image is null)
        {
            wasWanted = false;
            return 0;
        }

        var bytes = image.Info.BytesSize64 + halved.Values.Sum(static copy => copy.Info.BytesSize64);
        shaders.Clear();
        halved.Clear();
        (image, pixels) = (null, null);
        return bytes;
    }

    /// <summary>Called each time before the texture is used for drawing.</summary>
    protected virtual void Refresh()
    {
    }

    /// <summary>Replaces the picture with another one of the same size.</summary>
    protected void Replace(SKImage next)
    {
        Forget();
        (pixels, encoded) = (null, null);
        image = next;
    }

    protected override void Release()
    {
        Forget();
        (pixels, encoded) = (null, null);
    }

    private static void CheckLength(ReadOnlySpan<byte> data, int width, int height, TextureFormat format, string name)
    {
        var expected = format.ByteLength(width, height);
        if (data.Length != expected)
            throw new InvalidDataException($"The texture \"{name}\" takes {expected} bytes as {format}, not {data.Length}.");
    }

    private static SKImage ToImage(ReadOnlySpan<byte> data, int width, int height, TextureFormat format)
    {
        if (format != TextureFormat.Block4x4)
            return PictureDecoder.FromPixels(data, width, height);

        // The memory comes from a pool, because the garbage collector would stop the frames for new arrays of this size.
        var length = TextureFormat.RGBA32.ByteLength(width, height);
        var pixels = ArrayPool<byte>.Shared.Rent(length);
        try
        {
            BlockCodec.Decode(data, width, height, pixels);
            return PictureDecoder.FromPremultiplied(pixels.AsSpan(0, length), width, height);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(pixels);
        }
    }

    private static Color ColorAt(byte[] bytes, int at) => Color.FromBytes(bytes[at], bytes[at + 1], bytes[at + 2], bytes[at + 3]);

    private static void Write(byte[] bytes, int at, Color color)
    {
        var c = color.ToSkia();
        bytes[at] = c.Red;
        bytes[at + 1] = c.Green;
        bytes[at + 2] = c.Blue;
        bytes[at + 3] = c.Alpha;
    }

    private SKShader CreateShader(SKShaderTileMode beyond, int halvings)
    {
        if (halvings <= 0)
            return Image.ToShader(beyond, beyond, halvings == 0 ? Even : Smooth);

        var small = Halved(halvings);
        return small.ToShader(beyond, beyond, Even, SKMatrix.CreateScale(Width / (float)small.Width, Height / (float)small.Height));
    }

    private SKImage Halved(int halvings)
    {
        if (halvings <= 0)
            return Image;
        if (halved.TryGetValue(halvings, out var known))
            return known;

        var small = Half(Image);
        for (var i = 1; i < halvings; i++)
        {
            using var larger = small;
            small = Half(larger);
        }

        return halved[halvings] = small;
    }

    /// <summary>Halves a picture. Each new pixel is the average of four.</summary>
    private static SKImage Half(SKImage image)
    {
        var (width, height) = (Math.Max(1, image.Width / 2), Math.Max(1, image.Height / 2));
        using var surface = SKSurface.Create(PictureDecoder.ImageInfo(width, height));
        surface.Canvas.DrawImage(image, new SKRect(0f, 0f, width, height), Even);
        return surface.Snapshot();
    }

    private int OffsetOf(int x, int y)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)x, (uint)Width, nameof(x));
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)y, (uint)Height, nameof(y));
        return (y * Width + x) * 4;
    }

    /// <summary>Called when pixels were written. If they are kept in memory, the picture will be created from them again.</summary>
    private void MarkWritten()
    {
        encoded = null;
        if (pixels is not null)
            Forget();
        App.Current?.Stage.MarkChanged();
    }

    private void Forget()
    {
        foreach (var shader in shaders.Values)
            shader.Dispose();
        shaders.Clear();
        foreach (var copy in halved.Values)
            copy.Dispose();
        halved.Clear();
        image?.Dispose();
        image = null;
    }
}
