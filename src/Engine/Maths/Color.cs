/*
 * Holds colours as floats and converts them to and from bytes, hex text and Skia colours.
 * Arithmetic on the floats is not clamped, so channels may leave 0 to 1 until Byte clamps them on
 * the way to Skia. ToHex takes that same route, so its text is limited to 8 bits a channel.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A colour with channels from 0 to 1; red, green and blue are not multiplied by alpha.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    public static readonly Color White = new(1f, 1f, 1f);
    public static readonly Color Black = new(0f, 0f, 0f);
    public static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    public static readonly Color Red = new(1f, 0f, 0f);
    public static readonly Color Green = new(0f, 1f, 0f);
    public static readonly Color Blue = new(0f, 0f, 1f);
    public static readonly Color Clear = new(0f, 0f, 0f, 0f);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// Scales alpha too, so White * 0.5f is half transparent as well as grey.
    /// </summary>
    public static Color operator *(Color a, float b) => new(a.R * b, a.G * b, a.B * b, a.A * b);

    public static Color Lerp(Color from, Color to, float t) => LerpUnclamped(from, to, Maths.Clamp01(t));

    public static Color LerpUnclamped(Color from, Color to, float t) => new(
        from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t,
        from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);

    public static Color FromBytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Reads #RGB, #RGBA, #RRGGBB and #RRGGBBAA, with or without the hash.</summary>
    public static bool TryParse(string? text, out Color color)
    {
        // Callers see White whenever parsing fails; null text ends up as length 0 and is rejected
        // below.
        color = White;
        var hex = (text ?? "").AsSpan().Trim().TrimStart('#');
        if (hex.Length is not (3 or 4 or 6 or 8))
            return false;

        // Alpha starts at 255 so that the forms without alpha digits come out opaque.
        Span<byte> channels = [0, 0, 0, 255];
        var digits = hex.Length < 6 ? 1 : 2;
        for (var i = 0; i * digits < hex.Length; i++)
        {
            if (!byte.TryParse(hex.Slice(i * digits, digits), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
                return false;
            // Times 17 repeats the single digit: 8 becomes 136, which is 88 in hex, and F becomes
            // 255.
            channels[i] = digits == 1 ? (byte)(value * 17) : value;
        }

        color = FromBytes(channels[0], channels[1], channels[2], channels[3]);
        return true;
    }

    /// <summary>The colour as RRGGBBAA, without a hash.</summary>
    public string ToHex()
    {
        var c = ToSkia();
        return $"{c.Red:X2}{c.Green:X2}{c.Blue:X2}{c.Alpha:X2}";
    }

    public SKColor ToSkia() => new(Byte(R), Byte(G), Byte(B), Byte(A));

    public Vector4 ToVector() => new(R, G, B, A);

    public static Color FromSkia(SKColor c) => FromBytes(c.Red, c.Green, c.Blue, c.Alpha);

    /// <summary>
    /// Adding 0.5 makes the cast, which cuts off decimals, round to the nearest: 0.5 gives 127.5 +
    /// 0.5 = 128. Clamping first keeps the result within 0 to 255.
    /// </summary>
    private static byte Byte(float value) => (byte)(Maths.Clamp01(value) * 255f + 0.5f);
}
