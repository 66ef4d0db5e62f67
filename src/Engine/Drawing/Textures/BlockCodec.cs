/*
 * Turns rows of RGBA bytes into packed blocks and back, with loss: a pixel whose colour lies off
 * its block's line is moved to the nearest of 16 steps on it. Encode gathers each block and has
 * Pack fit the line through the mean along LongestAxis; Decode only interpolates. Both walk the
 * blocks row by row from the first byte, and the packed bytes hold no size, so decoding needs the
 * same width and height as encoding.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// Compresses blocks of 4x4 RGBA pixels to 16 bytes: two end colours, and 4 bits per pixel for its place on the
/// line between them. Colours must be premultiplied with alpha, because soft edges then form such a straight line.
/// </summary>
public static class BlockCodec
{
    private const int Side = 4;
    private const int PixelsInBlock = Side * Side;
    private const int BytesInBlock = 16;
    private const int Steps = 15;

    /// <summary>
    /// Encode and Decode rely on this without checking it: with a width of 6, the second block
    /// would read its last two columns from the next row.
    /// </summary>
    public static bool Fits(int width, int height) => width % Side == 0 && height % Side == 0;

    public static byte[] Encode(ReadOnlySpan<byte> pixels, int width, int height)
    {
        var packed = new byte[TextureFormat.Block4x4.ByteLength(width, height)];
        Span<Vector4> block = stackalloc Vector4[PixelsInBlock];
        var next = 0;
        for (var y = 0; y < height; y += Side)
        {
            for (var x = 0; x < width; x += Side)
            {
                for (var i = 0; i < PixelsInBlock; i++)
                    block[i] = Read(pixels, Offset(x, y, i, width));
                Pack(block, packed.AsSpan(next, BytesInBlock));
                next += BytesInBlock;
            }
        }

        return packed;
    }

    public static void Decode(ReadOnlySpan<byte> packed, int width, int height, Span<byte> pixels)
    {
        var next = 0;
        for (var y = 0; y < height; y += Side)
        {
            for (var x = 0; x < width; x += Side)
            {
                var block = packed.Slice(next, BytesInBlock);
                var (from, to) = (Read(block, 0), Read(block, 4));
                for (var i = 0; i < PixelsInBlock; i++)
                {
                    // An even pixel has the low half of its byte and an odd one the high half:
                    // pixel 5 is in the upper bits of byte 10.
                    var step = (block[8 + i / 2] >> (i % 2 * 4)) & 15;
                    Write(pixels, Offset(x, y, i, width), Vector4.Lerp(from, to, step / (float)Steps));
                }

                next += BytesInBlock;
            }
        }
    }

    /// <summary>
    /// The byte at which pixel i of the block at (x, y) starts. With width 8, pixel 5 of the block
    /// at (4, 0) is in column 5 of row 1, so at (8 + 5) * 4 = 52.
    /// </summary>
    private static int Offset(int x, int y, int i, int width) => ((y + i / Side) * width + x + i % Side) * 4;

    private static void Pack(ReadOnlySpan<Vector4> block, Span<byte> packed)
    {
        var mean = Vector4.Zero;
        foreach (var pixel in block)
            mean += pixel;
        mean /= PixelsInBlock;

        var axis = LongestAxis(block, mean);
        // The mean itself lies at 0, so least is never above 0 and most never below.
        var (least, most) = (0f, 0f);
        foreach (var pixel in block)
        {
            var along = Vector4.Dot(pixel - mean, axis);
            (least, most) = (MathF.Min(least, along), MathF.Max(most, along));
        }

        Write(packed, 0, mean + axis * least);
        Write(packed, 4, mean + axis * most);

        // The end colours were rounded to bytes, so the pixels are placed between the rounded colours that the decoder will see.
        var from = Read(packed, 0);
        var line = Read(packed, 4) - from;
        // In a block of one colour both ends are equal; a scale of 0 avoids dividing by zero and
        // gives each pixel step 0. Otherwise, with red from 0 to 150, a red of 52 gives 5.2, so
        // step 5, which decodes to 50.
        var scale = line == Vector4.Zero ? 0f : Steps / line.LengthSquared();
        for (var i = 0; i < PixelsInBlock; i++)
        {
            var step = (int)Math.Clamp(Vector4.Dot(block[i] - from, line) * scale + 0.5f, 0f, Steps);
            // Two pixels share a byte, so this only adds bits and needs memory that starts as
            // zeros, as Encode's new array does.
            packed[8 + i / 2] |= (byte)(step << (i % 2 * 4));
        }
    }

    /// <summary>The direction in which the colours of the block differ most, found by repeated projection.</summary>
    private static Vector4 LongestAxis(ReadOnlySpan<Vector4> block, Vector4 mean)
    {
        // Starts from the pixel farthest from the mean; the axis stays zero only if all pixels are
        // equal.
        var axis = Vector4.Zero;
        foreach (var pixel in block)
        {
            if ((pixel - mean).LengthSquared() > axis.LengthSquared())
                axis = pixel - mean;
        }

        for (var round = 0; round < 4 && axis != Vector4.Zero; round++)
        {
            var next = Vector4.Zero;
            foreach (var pixel in block)
                next += (pixel - mean) * Vector4.Dot(pixel - mean, axis);
            // Normalizing in each round keeps the sums from growing; Pack needs length 1 to
            // measure distances along the axis.
            axis = next == Vector4.Zero ? axis : Vector4.Normalize(next);
        }

        return axis == Vector4.Zero ? axis : Vector4.Normalize(axis);
    }

    private static Vector4 Read(ReadOnlySpan<byte> bytes, int at) => new(bytes[at], bytes[at + 1], bytes[at + 2], bytes[at + 3]);

    private static void Write(Span<byte> bytes, int at, Vector4 color)
    {
        // Adding a half makes the casts round instead of cut off; the clamp then keeps 254.8 + 0.5
        // at 255.
        color = Vector4.Clamp(color + new Vector4(0.5f), Vector4.Zero, new Vector4(255f));
        bytes[at] = (byte)color.X;
        bytes[at + 1] = (byte)color.Y;
        bytes[at + 2] = (byte)color.Z;
        bytes[at + 3] = (byte)color.W;
    }
}
