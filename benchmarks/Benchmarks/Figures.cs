using System.Numerics;
using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Benchmarks;

/// <summary>The crowd that both sides of the comparison draw: how large it is, how it moves and what it looks like.</summary>
internal static class Figures
{
    public const int Count = 24;
    public const int Pieces = 45;
    public const int Buttons = 40;
    public const int Width = 1280;
    public const int Height = 720;
    public const int CellSide = 32;
    public const float TextSize = 16f;

    /// <summary>Where a name begins to be written over its figure, from the figure's middle.</summary>
    public static readonly Vector2 LabelPlace = new(0f, 102f);

    private const int Columns = 8;
    private const int AtlasSide = 256;

    /// <summary>Where a figure stands, in pixels from the middle of the picture, y up.</summary>
    public static Vector2 PlaceOf(int figure, double time) => new(
        (figure % Columns - 3.5f) * 150f + MathF.Sin((float)time * 2f + figure) * 20f,
        (figure / Columns - 1f) * 220f);

    /// <summary>Where a piece lies in its figure and how far it is turned, in radians.</summary>
    public static (Vector2 Place, float Turn) PoseOf(int piece, double time) =>
        (new Vector2((piece % 5 - 2f) * 20f, (piece / 5 - 4f) * 20f), MathF.Sin((float)time * 3f + piece) * 0.5f);

    /// <summary>The piece's part of the atlas, in pixels from its lower-left corner.</summary>
    public static Rect CellOf(int piece) => new(piece % 8 * CellSide, piece / 8 * CellSide, CellSide, CellSide);

    public static string NameOf(int figure) => $"Player {figure + 1}";

    /// <summary>The buttons of the screen stand in a row at its lower edge.</summary>
    public static Vector2 PlaceOfButton(int button) => new((button - (Buttons - 1) / 2f) * CellSide, -Height / 2f + CellSide);

    public static Texture DrawAtlas(int figure)
    {
        using var surface = SKSurface.Create(new SKImageInfo(AtlasSide, AtlasSide));
        using var paint = new SKPaint { IsAntialias = true };
        for (var piece = 0; piece < Pieces; piece++)
        {
            var cell = CellOf(piece);
            paint.Color = SKColor.FromHsl((figure * 15 + piece * 3) % 360, 60f, 40f + piece);
            surface.Canvas.DrawRoundRect(cell.X + 2f, AtlasSide - cell.YMax + 2f, CellSide - 4f, CellSide - 4f, 8f, 8f, paint);
        }

        return new Texture(surface.Snapshot(), "atlas");
    }
}
