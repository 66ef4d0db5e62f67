/*
 * Takes pictures of the stage with its own camera and lays them out in rows from left to right,
 * each with a strip for its caption below. Add only keeps the picture and its place, moving next
 * and bottom on; Save draws them all on one surface, whose size follows from those places. Save
 * needs at least one picture, so IsEmpty is to be asked first.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Gallery.Sheets;

/// <summary>Pictures of the stage, side by side with their captions.</summary>
internal sealed class Sheet
{
    private const int CaptionHeight = 20;

    /// <summary>Units of the world for one of the drawings.</summary>
    private const float Unit = 0.003f;

    private readonly List<(Texture Picture, string Caption, SKPointI Place)> cells = [];
    private readonly Camera camera = new SceneObject("camera").AddComponent<Camera>();
    private SKPointI next;
    private int bottom;

    public Sheet()
    {
        camera.IsOrthographic = true;
        camera.Background = Color.Clear;
    }

    /// <summary>In pixels.</summary>
    public int Widest { get; init; } = 1900;

    public SKColor Ground { get; set; } = SKColor.Parse("#FFF4E6");

    public bool IsEmpty => cells.Count == 0;

    /// <param name="view">The part of the drawings' field that is seen.</param>
    /// <param name="figureHeight">Pixels from crown to ground.</param>
    public void Add(string caption, SKRect view, int figureHeight)
    {
        // Turns y round: 600 in the drawings becomes height 0 in the world, and a view with its
        // middle at 300 puts the camera at 0.9.
        camera.Transform.Position = new Vector3(view.MidX * Unit, (600f - view.MidY) * Unit, -10f);
        // The orthographic size is half of the height seen.
        camera.OrthographicSize = view.Height * Unit / 2f;
        Add(caption, camera.TakePicture((int)(view.Width * figureHeight / 600f), (int)(view.Height * figureHeight / 600f)));
    }

    public void Add(string caption, Texture picture)
    {
        // A picture wider than Widest still gets a place at the left edge, and Save widens the
        // surface for it.
        if (next.X + picture.Width > Widest)
            EndRow();
        cells.Add((picture, caption, next));
        next.X += picture.Width;
        // Pictures in a row may differ in height, so the tallest decides where the next row
        // begins.
        bottom = Math.Max(bottom, next.Y + picture.Height + CaptionHeight);
    }

    /// <summary>
    /// Calling this twice changes nothing, since bottom only moves when a picture is added.
    /// </summary>
    public void EndRow() => next = new SKPointI(0, bottom);

    public void Save(string path)
    {
        using var surface = SKSurface.Create(new SKImageInfo(cells.Max(cell => cell.Place.X + cell.Picture.Width), bottom));
        using var face = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans-Regular.ttf"));
        using var font = new SKFont(face, 13f);
        using var ink = new SKPaint { Color = SKColor.Parse("#4A3040"), IsAntialias = true };
        // The camera's background is clear, so this colour shows behind the figures too.
        surface.Canvas.Clear(Ground);
        foreach (var (picture, caption, place) in cells)
        {
            surface.Canvas.DrawImage(picture.Image, place.X, place.Y, SKSamplingOptions.Default);
            surface.Canvas.DrawText(caption, place.X + picture.Width / 2f, place.Y + picture.Height + 13f, SKTextAlign.Center, font, ink);
        }

        using var pixels = surface.PeekPixels();
        using var file = path.EndsWith(".jpg", StringComparison.Ordinal) ? pixels.Encode(SKEncodedImageFormat.Jpeg, 80)! : pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 2))!;
        // The full path is taken first because a bare file name has no directory to create.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, file.ToArray());
    }
}
