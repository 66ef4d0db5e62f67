/*
 * Checks how drawings, seed items and animation scripts are packed. Top and Clip build small
 * inputs in memory; faulty ones must raise a ContentException that gives the reason, while sound
 * ones are applied to the packed skeleton that Figure loads and judged by pixels, bone positions
 * or timelines. Each test starts its own runtime, which supplies the scene and resources, and
 * disposes of it afterwards. PackCache is tested separately, with a temporary folder.
 */
using System.Numerics;
using System.Text;
using ContentPacker;
using ContentPacker.Avatars;
using Engine;
using Engine.Drawing;
using Engine.Skeletons;

namespace EndToEnd.Avatars;

public sealed class AvatarPackingTests : IDisposable
{
    /// <summary>
    /// Covers x from -40 to 40 and y from 160 to 220 in the drawing, in the colour that the tests
    /// mostly use as the first role.
    /// </summary>
    private const string Patch = "<rect x='-40' y='160' width='80' height='60' fill='#F2A65A'/>";

    private readonly Runtime runtime = Content.Repository.StartRuntime();

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// Each row breaks one rule. The third lists six colours and is refused at the sixth, so five
    /// roles are the limit.
    /// </summary>
    [Theory]
    [InlineData("#F2A65A", $"<g data-slot='belly'>{Patch}</g>", "There is no slot \"belly\"")]
    [InlineData("#F2A65A #123456", $"<g data-slot='torso'>{Patch}</g>", "Nothing is drawn in the colour role #123456")]
    [InlineData("#F2A65A #1 #2 #3 #4 #5", $"<g data-slot='torso'>{Patch}</g>", "There is no colour role 6")]
    [InlineData("#E5B48E", $"<g data-slot='torso'>{Patch}</g>", "#E5B48E cannot be a colour role")]
    [InlineData("", $"<g data-slot='torso' data-state='happy'>{Patch}</g>", "has no state \"happy\"")]
    [InlineData("", $"<g data-slot='hands' data-state='loose'>{Patch}</g>", "lacks the state \"open\"")]
    [InlineData("", Patch, "in no group with a data-slot")]
    public void A_faulty_drawing_is_refused_with_file_and_reason(string colours, string groups, string reason)
    {
        var problem = Assert.Throws<ContentException>(() => FigureDrawings.AddOn(Top(colours, groups)));

        Assert.Equal("avatars/worn/top.svg", problem.File);
        Assert.Contains(reason, problem.Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// Without a borrowed drawing the colours themselves must match. With one, another colour is
    /// accepted, but two colours are still too many for a drawing with a single role.
    /// </summary>
    [Theory]
    [InlineData("top", "#F2A65A", null, true)]
    [InlineData("top", "#000000", null, false)]
    [InlineData("top", "#000000", "shared", true)]
    [InlineData("top", "#000000 #FFFFFF", "shared", false)]
    [InlineData("jacket", "#F2A65A", null, false)]
    public void An_item_must_have_the_type_and_the_colours_of_its_drawing(string type, string colours, string? borrowed, bool fits)
    {
        var item = new SeedItem("seed.json", "top", type, colours.Split(' '), borrowed);

        var problem = Record.Exception(() => item.Check(Top("#F2A65A", $"<g data-slot='torso'>{Patch}</g>")));

        // Record.Exception returns null when nothing is thrown, which counts as a fit.
        Assert.Equal(fits, problem is not ContentException);
    }

    /// <summary>
    /// In the fifth row the last key lies at 1, exactly the loop's length, and that is already too
    /// late. In the last row the animation refers to itself, because Clip names it "move".
    /// </summary>
    [Theory]
    [InlineData("{ 'keys': { '0': 'nowhere' } }", "there is no pose \"nowhere\"")]
    [InlineData("{ 'keys': { '0': { 'tail': 3 } } }", "a pose has no \"tail\"")]
    [InlineData("{ 'keys': { '0': { 'mouth': 'grim' } } }", "\"mouth\" cannot be read")]
    [InlineData("{ 'keys': { '0': { 'nearArm': [1, 2, 3, 4] } } }", "\"nearArm\" cannot be read")]
    [InlineData("{ 'loop': 1, 'keys': { '0': {}, '1': {} } }", "end before the loop does")]
    [InlineData("{ 'like': 'move' }", "to be like")]
    public void A_faulty_animation_is_refused(string animation, string reason) =>
        Assert.Contains(reason, Assert.Throws<ContentException>(() => Clip(animation)).Message, StringComparison.Ordinal);

    [Fact]
    public void Layers_and_preview_take_new_colours_and_keep_lines_and_shade()
    {
        // The left half has role 1 and the right half role 2. Half-transparent black shades the
        // lowest 20 units, and a green strip without a role covers the top 20.
        var top = Top("#F2A65A #FFF4E6", $"""
            <g data-slot='collar'>{Patch}<rect x='0' y='160' width='40' height='60' fill='#FFF4E6'/>
            <rect x='-40' y='200' width='80' height='20' fill='#000000' fill-opacity='0.5'/><rect x='-40' y='160' width='80' height='20' fill='#00FF00'/></g>
            """);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.OrthographicSize) = (true, 50f);
        // World height is 600 minus the drawing's y, so 410 is the patch's middle at 190. A size
        // of 50 shows 100 units, one for each pixel.
        camera.Transform.Position = new Vector3(0f, 410f, -10f);

        var figure = Figure();
        figure.Skeleton.Skin = figure.Skeleton.Merge(new SkeletalJsonAsset(FigureDrawings.AddOn(top).InColours(["#FF0000", "#0000FF"]), "top")).Skin;
        var worn = figure.SceneObject.AddComponent<SkeletonRenderer>();
        AssertColours();

        // The figure is hidden so that the same camera sees only the preview, which must then pass
        // the same checks.
        worn.Enabled = false;
        var preview = new SceneObject("preview").AddComponent<SpriteRenderer>();
        preview.Sprite = new Sprite(Texture.Decode(DrawingPreview.Worn(top, [], []), "preview"), pixelsPerUnit: 2.2f);
        (preview.Transform.Position, preview.Transform.LocalScale) = (new Vector3(0f, 410f, 0f), new Vector3(1f, 0.25f, 1f));
        preview.Material.Shader = "VYX/ColourableTexture";
        preview.Material.SetColor("_Color1", Color.Red);
        preview.Material.SetColor("_Color2", Color.Blue);
        AssertColours();

        void AssertColours()
        {
            var picture = camera.TakePicture(100, 100);
            // Pixel (30, 30) lies 20 left of and 20 below the centre, in the shade over role 1, so
            // red is halved. Pixel (70, 70) lies in the green strip, which must not be recoloured.
            foreach (var (x, y, wanted) in ((int, int, Color)[])[(30, 50, Color.Red), (70, 50, Color.Blue), (30, 30, new(0.5f, 0f, 0f)), (70, 70, Color.Green)])
                Assert.InRange(Vector4.Distance(picture.GetPixel(x, y).ToVector(), wanted.ToVector()), 0f, 0.02f);
        }
    }

    [Fact]
    public void A_pose_stands_on_the_ground_reaches_its_target_and_keys_only_what_it_names()
    {
        var figure = Figure().Skeleton;
        var crouch = Clip("{ 'keys': { '0': { 'hips': -9, 'nearLeg': [40, -80, 0], 'farLeg': [70, -100, 0] } } }");
        var reach = Clip("{ 'keys': { '0': { 'nearArm': { 'at': [-46, 270] } } } }");

        reach.Apply(figure, 0f);
        // The drawing's y runs down and the skeleton's runs up, so the target at 270 is reached at
        // 600 - 270 = 330.
        Assert.InRange(Vector2.Distance(figure.FindBone("NearHand")!.Position, new Vector2(-46f, 330f)), 0f, 0.1f);
        crouch.Apply(figure, 0f);

        Assert.Equal(34f, figure.FindBone("NearFoot")!.Position.Y, tolerance: 0.1f);
        // One named arm yields timelines for its three bones alone, so applying the clip leaves
        // the other bones to whatever else moves them.
        Assert.Equal(["NearArm", "NearForearm", "NearHand"], reach.Bones.Select(timeline => timeline.Bone));
    }

    [Fact]
    public void Only_what_has_changed_is_packed_again()
    {
        var folder = Directory.CreateTempSubdirectory("pack-");
        var made = 0;

        // A new cache each time means that results can come only from the folder. The second "a"
        // is reused, "b" replaces it, and the last "a" is made afresh as 3. ToList runs the lazy
        // query before the folder is deleted.
        var results = "aaba".Select(input => new PackCache(folder.FullName).Get("job", [[(byte)input]], () => [new ContentFile("made", [(byte)++made])]).Single().Bytes[0]).ToList();
        folder.Delete(recursive: true);

        Assert.Equal([1, 1, 2, 3], results);
    }

    private static SkeletonAnimator Figure()
    {
        // A scale of 1 keeps bone positions in the units of the drawing, on which the numbers in
        // the tests rely.
        var figure = new SceneObject("figure").AddComponent<SkeletonAnimator>();
        (figure.Asset, figure.Scale) = (App.Resources.In(AppContext.BaseDirectory).Load<SkeletalJsonAsset>("content/skeletons/avatar"), 1f);
        return figure;
    }

    private static Drawing Top(string colours, string groups) => new(new ContentFile("avatars/worn/top.svg", Encoding.UTF8.GetBytes(
        $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='-200 -80 400 700' data-type='top' data-colours='{colours}'>{groups}</svg>")));

    private static SkeletonClip Clip(string animation)
    {
        // Single quotes become double ones, so callers can write JSON without escapes. With two
        // dollar signs only doubled braces are filled in, and single ones stay part of the JSON.
        var text = $$"""{ "animations": { "move": {{animation.Replace('\'', '"')}} } }""";
        return FigureClip.Of(new ScriptFile(new ContentFile("avatars/emotes/move.json", Encoding.UTF8.GetBytes(text)), null).Read([]).Single());
    }
}
