using System.Numerics;

namespace Engine.Drawing;

/// <summary>Creates simple shapes around the origin, with sides of length 1.</summary>
public static class BasicMeshes
{
    /// <summary>Creates a square with its corners in the order bottom left, bottom right, top left, top right.</summary>
    public static Mesh CreateQuad() => new()
    {
        Name = "Quad",
        Positions = [new(-0.5f, -0.5f, 0f), new(0.5f, -0.5f, 0f), new(-0.5f, 0.5f, 0f), new(0.5f, 0.5f, 0f)],
        TexturePoints = [new(0f, 0f), new(1f, 0f), new(0f, 1f), new(1f, 1f)],
        Triangles = [0, 3, 1, 3, 0, 2],
    };

    /// <summary>
    /// Creates a cube with six faces of four corners each: front (towards +z), back, top, bottom, left and right. The
    /// order of the corners must stay the same, because some code moves single ones. Each face shows the whole texture.
    /// </summary>
    public static Mesh CreateCube()
    {
        Vector3 Corner(float x, float y, float z) => new Vector3(x, y, z) / 2f;
        var (frontLow, frontHigh) = ((Right: Corner(1, -1, 1), Left: Corner(-1, -1, 1)), (Right: Corner(1, 1, 1), Left: Corner(-1, 1, 1)));
        var (backLow, backHigh) = ((Right: Corner(1, -1, -1), Left: Corner(-1, -1, -1)), (Right: Corner(1, 1, -1), Left: Corner(-1, 1, -1)));
        return new Mesh
        {
            Name = "Cube",
            Positions =
            [
                frontLow.Right, frontLow.Left, frontHigh.Right, frontHigh.Left,
                backHigh.Right, backHigh.Left, backLow.Right, backLow.Left,
                frontHigh.Right, frontHigh.Left, backHigh.Right, backHigh.Left,
                backLow.Right, frontLow.Right, frontLow.Left, backLow.Left,
                frontLow.Left, frontHigh.Left, backHigh.Left, backLow.Left,
                backLow.Right, backHigh.Right, frontHigh.Right, frontLow.Right,
            ],
            TexturePoints =
            [
                new(0, 0), new(1, 0), new(0, 1), new(1, 1),
                new(1, 1), new(0, 1), new(1, 0), new(0, 0),
                new(1, 1), new(0, 1), new(1, 0), new(0, 0),
                new(1, 1), new(1, 0), new(0, 0), new(0, 1),
                new(0, 0), new(0, 1), new(1, 1), new(1, 0),
                new(0, 0), new(0, 1), new(1, 1), new(1, 0),
            ],
            Triangles =
            [
                0, 2, 3, 0, 3, 1,
                4, 6, 7, 4, 7, 5,
                8, 10, 11, 8, 11, 9,
                12, 13, 14, 12, 14, 15,
                16, 17, 18, 16, 18, 19,
                20, 21, 22, 20, 22, 23,
            ],
        };
    }
}
