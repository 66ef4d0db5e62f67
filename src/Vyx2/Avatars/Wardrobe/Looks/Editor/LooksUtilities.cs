using Engine.Drawing;
using Vyx2.Core;

namespace Vyx2.Avatars;

/// <summary>Takes the pictures of looks.</summary>
public static class LooksUtilities
{
    private const int AvatarPictureHeight = 2000;
    private const float Margin = 1.05f;
    private const int BytesPerPixel = 4;

    /// <summary>Returns the camera's picture without transparent margins. The picture has the given size before the margins are removed.</summary>
    public static Texture GetScreenshotFromCameraViewport(Camera camera, IntVector2 size)
    {
        var viewport = camera.Viewport;
        camera.Viewport = new Rect(0f, 0f, 1f, 1f);
        try
        {
            return RemoveTransparentAreasOfTexture(camera.TakePicture(size.X, size.Y));
        }
        finally
        {
            camera.Viewport = viewport;
        }
    }

    /// <summary>Returns the texture without transparent margins, and destroys the original. An empty texture is returned as it is.</summary>
    public static Texture RemoveTransparentAreasOfTexture(Texture texture)
    {
        var (pixels, width) = (texture.GetRawData(), texture.Width);
        var (minX, minY, maxX, maxY) = (width, texture.Height, -1, -1);
        for (var y = 0; y < texture.Height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                if (pixels[(y * width + x) * BytesPerPixel + 3] == 0)
                    continue;

                minX = Math.Min(minX, x);
                maxX = Math.Max(maxX, x);
                minY = Math.Min(minY, y);
                maxY = y;
            }
        }

        if (maxX < 0 || (minX, minY, maxX, maxY) == (0, 0, width - 1, texture.Height - 1))
            return texture;

        var cropped = new Texture(maxX - minX + 1, maxY - minY + 1);
        var rowLength = cropped.Width * BytesPerPixel;
        var rows = new byte[rowLength * cropped.Height];
        for (var y = 0; y < cropped.Height; y++)
            Array.Copy(pixels, ((minY + y) * width + minX) * BytesPerPixel, rows, y * rowLength, rowLength);
        cropped.SetRawData(rows);
        texture.Destroy();
        return cropped;
    }

    /// <summary>Returns a picture of the avatar without the background.</summary>
    /// <param name="camera">A camera that looks along the z axis. It is moved for the picture and then restored.</param>
    /// <param name="bounds">The bounds of the avatar.</param>
    public static Texture CreateAvatarOnlyTexture(Camera camera, Bounds bounds)
    {
        var (position, orthographicSize, mask) = (camera.Transform.Position, camera.OrthographicSize, camera.Mask);
        camera.OrthographicSize = MathF.Max(bounds.Size.X, bounds.Size.Y) * Margin;
        camera.Transform.Position = bounds.Center with { Z = position.Z };
        camera.Mask &= ~(1 << App.Layers.Number(LayerNames.VYX2_GENERIC_1));
        try
        {
            return GetScreenshotFromCameraViewport(camera, new IntVector2((int)MathF.Ceiling(camera.Aspect * AvatarPictureHeight), AvatarPictureHeight));
        }
        finally
        {
            camera.Transform.Position = position;
            camera.OrthographicSize = orthographicSize;
            camera.Mask = mask;
        }
    }
}
