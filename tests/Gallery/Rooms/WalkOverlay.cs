/*
 * Draws the walking data of a room on top of its finished picture. Draw samples the surface in a
 * grid, then outlines footprints and the spawn area, marks the goals and writes the ids of the
 * props. Each mark is computed on the floor in world units and goes through OnScreen, so the
 * camera must be the one that drew the picture and the screen size must still be the same.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Gallery.Offline;
using SkiaSharp;
using Vyx2.Rooms;

namespace Gallery.Rooms;

/// <summary>Paints over a room where one can walk (green), where one could but cannot get (orange), footprints (red), goals and ids.</summary>
internal sealed class WalkOverlay(SKCanvas canvas, Camera camera)
{
    private const float Cell = 0.25f;

    public void Draw(SceneObject room, RoomWalks walks)
    {
        var area = walks.Surface.Area;
        // Starts half a cell inside, so the dots sit in the middle of their cells: from 0 to 1
        // they are at 0.125, 0.375, 0.625 and 0.875.
        for (var x = area.XMin + Cell / 2f; x < area.XMax; x += Cell)
        {
            for (var z = area.YMin + Cell / 2f; z < area.YMax; z += Cell)
            {
                var middle = new Vector3(x, 0f, z);
                // Points off the surface get no dot. The others are coloured by whether a way
                // leads to them.
                if (walks.Surface.TrySample(middle, 0.01f, out _))
                    Dot(middle, 2f, walks.CanReach(middle, within: 0.01f) ? SKColors.Green : SKColors.DarkOrange);
            }
        }

        foreach (var footprint in walks.Surface.Solid)
            Outline(footprint, SKColors.Red);
        var spawn = room.GetInChildren<SpawnPoint>()!;
        // The rectangle begins at a corner while the spawn point is a middle, so half the size is
        // taken off: a middle of (4, 6) with size 2 x 2 begins at (3, 5). The world's z serves as
        // the rectangle's y.
        Outline(new Rect(new Vector2(walks.Spawn.X, walks.Spawn.Z) - spawn.Size / 2f, spawn.Size), SKColors.Blue);
        // Blue goals can be reached, magenta ones cannot.
        foreach (var (_, point, _) in walks.Goals)
            Dot(point, 6f, walks.CanReach(point) ? SKColors.Blue : SKColors.Magenta);

        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        // Searches the program's own folder, so the text does not depend on installed fonts.
        // Without a matching file, First throws.
        using var face = SKTypeface.FromFile(Directory.EnumerateFiles(AppContext.BaseDirectory, "OpenSans*Bold.ttf", SearchOption.AllDirectories).First());
        using var font = new SKFont(face, 14f);
        foreach (var prop in room.GetAllInChildren<PropInfo>())
            canvas.DrawText($"{prop.RoomId}", OnScreen(prop.Transform.Position), SKTextAlign.Center, font, ink);
    }

    private void Dot(Vector3 point, float radius, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawCircle(OnScreen(point), radius, paint);
    }

    private void Outline(Rect area, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true, StrokeWidth = 2f };
        // Corners as fractions of the area, in order around it. The first is repeated because the
        // polygon mode joins the points but does not close the shape.
        var corners = ((Vector2[])[Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY, Vector2.Zero]).Select(area.At);
        canvas.DrawPoints(SKPointMode.Polygon, [.. corners.Select(corner => OnScreen(new Vector3(corner.X, 0f, corner.Y)))], paint);
    }

    private SKPoint OnScreen(Vector3 point)
    {
        var seen = camera.WorldToScreen(point);
        // The camera counts y from the bottom and the canvas from the top: at a height of 720, 700
        // becomes 20.
        return new SKPoint(seen.X, App.Screen.Height - seen.Y);
    }
}
