/*
 * Builds a small 3D scene with two canvases over it, to show many kinds of rendering on one page.
 * Show adds the room with its camera first, then the standing sprites and parcels, a row of
 * material samples, confetti and a second view of the scene. AddMesh and Stand place single
 * objects, and Frame outlines the bounds of one of them. Sorting orders keep the flat layers
 * apart: floor and wall at -2, shadows at -1, things at their default. The page object exists only
 * to hold the shadow sprite that all things share.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Particles;
using Engine.UI;

namespace Gallery.Pages;

/// <summary>A small room: sprites and boxes in perspective, a picked thing, confetti, materials and a live view.</summary>
internal sealed class StagePage
{
    private static readonly Color Paper = Color.FromBytes(255, 248, 236);
    private static readonly Color Coral = Color.FromBytes(240, 110, 96);
    private static readonly Color Mint = Color.FromBytes(92, 196, 170);
    private static readonly Color Sun = Color.FromBytes(255, 208, 112);

    /// <summary>
    /// Decoded once per page and used for each standing thing. It is round here and looks flattened
    /// only because it lies on the floor in perspective.
    /// </summary>
    private readonly Sprite shadow = Shapes.Draw("<ellipse cx='32' cy='32' rx='28' ry='28' fill='#34285455'/>");

    public static void Show()
    {
        var page = new StagePage();
        AddRoom();
        page.AddThings();
        AddMaterials();
        AddConfetti();
        AddLiveView();
    }

    /// <summary>
    /// Used for the main view and for the live view, so both have the same field of view and mask.
    /// The live view replaces the background afterwards.
    /// </summary>
    private static Camera AddCamera(Vector3 position, float pitch)
    {
        var camera = new SceneObject("camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.Transform.Position = position;
        camera.Transform.LocalEuler = new Vector3(pitch, 0f, 0f);
        camera.FieldOfView = 40f;
        camera.Background = Color.FromBytes(196, 226, 232);
        camera.Mask = 1;
        return camera;
    }

    /// <summary>
    /// Position, turn and size go to the transform, and the sprite lends only its texture, so its
    /// border and pivot play no part.
    /// </summary>
    private static MeshRenderer AddMesh(Mesh mesh, Sprite picture, Vector3 position, Vector3 turn, Vector3 size)
    {
        var renderer = new SceneObject("mesh").AddComponent<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.Material.SetTexture(Shaders.MainTexture, picture.Texture);
        renderer.Transform.Position = position;
        renderer.Transform.LocalEuler = turn;
        renderer.Transform.LocalScale = size;
        return renderer;
    }

    private static void AddRoom()
    {
        AddCamera(new Vector3(0f, 3.4f, -9f), pitch: 14f);
        var tile = Shapes.Draw("<rect width='64' height='64' fill='#F0DEC4'/><rect x='1' y='1' width='62' height='62' rx='6' fill='#FFF1DA'/>");
        // A quad stands upright, so a turn of 90 degrees around X lays it down. Its own X and Y
        // then become the room's width of 12 and depth of 8.
        var floor = AddMesh(BasicMeshes.CreateQuad(), tile, Vector3.Zero, new Vector3(90f, 0f, 0f), new Vector3(12f, 8f, 1f));
        // The texture repeats as often as the floor has units, 12 by 8, which keeps each tile
        // square. Change the floor's scale and this together.
        floor.Material.SetTextureScale(Shaders.MainTexture, new Vector2(12f, 8f));
        floor.SortingOrder = -2;

        var wall = Shapes.Draw("<rect width='64' height='64' fill='#F6B8A2'/><rect width='32' height='64' fill='#F9C6B2'/>");
        // The height of 3.5 is centred at 1.75, so the wall's lower edge meets the floor at 0. Its
        // Z of 4 is half the floor's depth, the far edge.
        var back = AddMesh(BasicMeshes.CreateQuad(), wall, new Vector3(0f, 1.75f, 4f), Vector3.Zero, new Vector3(12f, 3.5f, 1f));
        // Twelve repeats over twelve units make each pair of stripes one unit wide; the picture
        // does not repeat upwards.
        back.Material.SetTextureScale(Shaders.MainTexture, new Vector2(12f, 1f));
        back.SortingOrder = -2;
    }

    private void AddThings()
    {
        Stand("art/tags/tag_top", new Vector3(-3.4f, 0f, 2f));
        Stand("art/tags/tag_jacket", new Vector3(-2.4f, 0f, 0f));
        Stand("art/tags/tag_shoe", new Vector3(3.6f, 0f, 2.4f));
        var picked = Stand("art/tags/tag_accessory", new Vector3(0.4f, 0f, 2.6f));
        // Needs the bounds of a sprite that has already been placed, hence after Stand.
        Frame(picked.Bounds);

        var parcel = Shapes.Draw("<rect width='64' height='64' fill='#8A6FC0'/><rect x='26' width='12' height='64' fill='#FFD070'/><rect y='26' width='64' height='12' fill='#FFD070'/>");
        // A cube is centred on its position, so Y is half its size: 0.6 for 1.2 here and 0.4 for
        // 0.8 below. Both parcels thus rest on the floor.
        AddMesh(BasicMeshes.CreateCube(), parcel, new Vector3(2f, 0.6f, 0f), new Vector3(0f, 28f, 0f), new Vector3(1.2f));
        AddMesh(BasicMeshes.CreateCube(), parcel, new Vector3(3.5f, 0.4f, -0.6f), new Vector3(0f, -20f, 0f), new Vector3(0.8f));
    }

    /// <summary>Things stand on their lower edge, over a shadow that lies on the floor.</summary>
    private SpriteRenderer Stand(string art, Vector3 place)
    {
        var dark = new SceneObject("shadow").AddComponent<SpriteRenderer>();
        dark.Sprite = shadow;
        // Above the floor at -2 and below the things, so the shadow is not lost in the floor it
        // shares a plane with.
        dark.SortingOrder = -1;
        dark.Transform.Position = place;
        dark.Transform.LocalEuler = new Vector3(90f, 0f, 0f);

        var renderer = new SceneObject("thing").AddComponent<SpriteRenderer>();
        // The pivot lies 4 percent above the lower edge, which puts the foot of the picture at the
        // given place. At 75 pixels per unit, a picture 150 pixels high stands 2 units tall.
        renderer.Sprite = new Sprite(App.Resources.Load<Texture>(art), pivot: new Vector2(0.5f, 0.04f), pixelsPerUnit: 75f);
        renderer.Transform.Position = place;
        return renderer;
    }

    private static void Frame(Bounds bounds)
    {
        var (low, high) = (bounds.Min, bounds.Max);
        // Runs around the rectangle: lower left, upper left, upper right, lower right. Neighbours
        // in the array must share an edge, or the lines would cross.
        Vector3[] corners = [low, new(low.X, high.Y, low.Z), high, new(high.X, low.Y, low.Z)];
        for (var i = 0; i < corners.Length; i++)
        {
            var line = new SceneObject("frame").AddComponent<LineRenderer>();
            line.Start = corners[i];
            // The remainder closes the outline: for i = 3 the end is corner 4 % 4 = 0, where the
            // first line began.
            line.End = corners[(i + 1) % corners.Length];
            line.Width = 0.05f;
            // Each line starts and ends in the same colour, so no colour jump shows at the
            // corners.
            line.Colors = new Gradient((0f, Coral), (0.5f, Sun), (1f, Coral));
        }
    }

    private static void AddMaterials()
    {
        var canvas = ScreenCanvas.Add(ScreenCanvas.AddCamera());
        const string Body = "<path d='M16 24h32l6 34H10z' fill='#fff' stroke='#4A3040' stroke-width='3'/>";
        const string Handle = "<path d='M22 24q0-16 10-16t10 16' fill='none' stroke='#4A3040' stroke-width='4'/>";
        // The handle is drawn first, so the body covers its lower ends.
        var bag = Shapes.Draw(Handle + Body);
        var filled = new Material("Avatar/Fill");
        filled.SetColor("_FillColor", Mint);
        filled.SetFloat("_FillPhase", 0.7f);
        var blurred = new Material("Blur");
        blurred.SetFloat("_Blend", 0.5f);
        var night = new Material("Unlit/Transparent Cutout Tinted Flow");
        night.SetFloat("_OverallTransition", 0f);

        // A colourable picture is a column of cells: here the bag, and where its one colour goes.
        var column = Shapes.Draw(
            $"<g transform='scale(.25)'>{Handle}{Body}</g><g transform='translate(0 16) scale(.25)'>{Body.Replace("#fff", "#f00")}</g>", width: 16);
        // The column is 16 units wide, so the bag of 64 units is scaled by a quarter to fill one
        // cell, and the second cell starts at 16. Draw makes its long side 128 * 64 / 16 = 512
        // pixels, which gives each cell 128 pixels, as many as the plain bag has.
        var coloured = new Material("VYX/ColourableTexture");
        coloured.SetColor("_Color1", Coral);

        (Sprite Sprite, Material? Material)[] samples = [(bag, null), (bag, filled), (bag, blurred), (bag, night), (column, coloured)];
        for (var i = 0; i < samples.Length; i++)
        {
            var image = new SceneObject("sample", canvas.Transform).AddComponent<RawImage>();
            (image.Texture, image.Material) = (samples[i].Sprite.Texture, samples[i].Material);
            image.RectTransform.AnchorMin = image.RectTransform.AnchorMax = new Vector2(0f, 1f);
            // Measured from the top left corner, to which both anchors are set. Samples are 110
            // apart, so the fifth lies at 80 + 4 * 110 = 520.
            image.RectTransform.AnchoredPosition = new Vector2(80f + i * 110f, -80f);
        }
    }

    private static void AddConfetti()
    {
        var confetti = new SceneObject("confetti").AddComponent<ParticleSystem>();
        confetti.Transform.Position = new Vector3(2f, 1.3f, -0.2f);
        confetti.Sprites = [Shapes.Draw("<rect x='12' y='20' width='40' height='24' rx='4' fill='#fff'/>")];
        confetti.Rate = 60f;
        confetti.Spread = 70f;
        confetti.Gravity = 3f;
        confetti.StartSpeed = Between(2f, 4f);
        confetti.StartLife = Between(1f, 2f);
        confetti.StartSize = Between(0.12f, 0.22f);
        confetti.StartSpin = Between(-300f, 300f);
        // The two ends are coral and mint; the sprite itself is white so that it can take these
        // colours.
        confetti.StartColor = new MinMaxGradient { Min = new Gradient((0f, Coral)), Max = new Gradient((0f, Mint)) };
        // White keeps the start colour unchanged. Opacity stays full for the first 70 percent of a
        // life and then fades to nothing.
        confetti.ColorOverLife = new Gradient((0.7f, Color.White), (1f, Color.White.WithAlpha(0f)));
        // Runs two seconds ahead, as long as the longest life, so confetti already fills the air
        // when the page appears.
        confetti.Simulate(2f);
        confetti.Play();

        // Makes a range from two constant curves, one for each bound.
        static MinMaxCurve Between(float least, float most) => new() { Min = Curve.Constant(least), Max = Curve.Constant(most) };
    }

    private static void AddLiveView()
    {
        var camera = AddCamera(new Vector3(-2.4f, 0.9f, -4f), pitch: 0f);
        // With a target the camera draws into this texture and not onto the screen; the raw image
        // below shows it.
        camera.Target = new RenderTexture(300, 300);
        camera.Background = Sun;

        var canvas = ScreenCanvas.Add(ScreenCanvas.AddCamera());
        var frame = new SceneObject("frame", canvas.Transform).AddComponent<Image>();
        frame.Color = Paper;
        // Anchors and pivot all sit at the top right corner, so the negative offsets move the
        // frame inwards from there.
        frame.RectTransform.AnchorMin = frame.RectTransform.AnchorMax = frame.RectTransform.Pivot = Vector2.One;
        frame.RectTransform.AnchoredPosition = new Vector2(-30f, -30f);
        frame.RectTransform.SizeDelta = new Vector2(320f);
        var view = new SceneObject("view", frame.Transform).AddComponent<RawImage>();
        view.Texture = camera.Target;
        // Ten units on each side of the 320 wide frame leave 300, the size of the texture, so the
        // picture is not rescaled.
        view.RectTransform.Stretch(10f, 10f, 10f, 10f);
    }
}
