/*
 * Fills a sheet with pictures of dressed and posed avatars, one public method for each kind of
 * sheet. They pick drawings or clips from packed, narrowed down by names, put a Doll on the stage,
 * pose it and let the sheet's camera picture it; Previews sets up a sprite instead. What stands on
 * the stage can get into a picture, so a figure is destroyed before the next is built: Show,
 * Frames and BothWays dispose the doll they are handed, Items and Faces keep theirs in a using.
 * The caller saves the sheet afterwards.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Skeletons;
using SkiaSharp;

namespace Gallery.Sheets;

/// <summary>The sheets on which an artist sees whether a drawing or an animation is done.</summary>
/// <param name="names">Narrows a sheet down; none for all that there is.</param>
internal sealed class AvatarSheets(PackedAvatars packed, Sheet sheet, string[] names)
{
    /// <summary>
    /// Left, top, right and bottom in units of the drawings, where y grows downwards and Sheet
    /// takes 600 as the ground. Whole thus shows 12 units below the ground and is 687 high, which
    /// makes 412 pixels for a figure of 360.
    /// </summary>
    private static readonly SKRect Whole = new(-175f, -75f, 175f, 612f);
    private static readonly SKRect Slim = new(-115f, -75f, 125f, 612f);
    private static readonly SKRect Wide = new(-235f, -110f, 235f, 612f);
    private static readonly SKRect Head = new(-105f, -70f, 105f, 170f);
    private static readonly SKRect Pet = new(-170f, 300f, 170f, 612f);

    private static readonly string[] Skins = ["#F6D7C3", "#E5B48E", "#CF9563", "#A96C43", "#7C4A2D", "#50301F"];

    /// <summary>Eyes, hair and skin of one who looks at the shop's pictures.</summary>
    private static readonly (string Layer, Color Color)[] OfPlayer =
        [("_Color3", new(0.36f, 0.55f, 0.46f)), ("_Color4", new(0.77f, 0.34f, 0.18f)), ("_Color5", new(0.66f, 0.42f, 0.26f))];

    private (SkeletonClip, float) Standing => Moment("default", "idle");

    /// <summary>All things standing, or those that are named worn together in the poses that try them most.</summary>
    public void Items()
    {
        if (names.Length == 0)
        {
            foreach (var worn in packed.Worn)
                Show(worn, Slim, 360, Dressed(worn).Pose(Standing));
            return;
        }

        using var doll = Dressed(names);
        foreach (var (caption, moment) in ((string, (SkeletonClip, float))[])
        [
            ("standing", Standing), ("stride", Moment("default", "walk")), ("other stride", Moment("default", "walk", 0.4f)), ("sitting", Moment("sit", "sit")),
            ("arms up", Moment("cheer", "cheer", 0.5f)), ("elbows folded", Moment("think", "think", 0.4f)),
        ])
        {
            sheet.Add(caption, Around(doll.Pose(moment)), 800);
        }

        foreach (var colour in (string[])["#FFFFFF", "#201A20"])
        {
            // Only slots that begin with the thing's first type and a dot are coloured, which
            // leaves the rest of the outfit as it is.
            foreach (var name in names)
                doll.Colour($"{packed.TypesOf(name)[0]}.", "_col", colour).Pose(Standing);
            sheet.Add(colour, Around(doll), 800);
        }
    }

    /// <summary>Each thing by itself in the poses that try it most. A name is a part of the drawings' names; "a+b" wears two together.</summary>
    public void Poses()
    {
        // Without names a single empty string remains, which is a part of every drawing's name, so
        // all are shown. Only what stands before the first "+" is searched for as a part; the rest
        // must be names that packed can look up.
        foreach (var name in names.DefaultIfEmpty("").Select(name => name.Split('+')))
        {
            foreach (var worn in packed.Worn.Where(worn => worn.Contains(name[0], StringComparison.Ordinal)))
            {
                foreach (var moment in ((SkeletonClip, float)[])[Moment("default", "walk"), Moment("sit", "sit"), Moment("cheer", "cheer", 0.5f)])
                    Show(worn, Whole, 270, Dressed([worn, .. name[1..]]).Pose(moment));
            }
        }
    }

    /// <summary>Everything under everything that may lie over it.</summary>
    public void Layers()
    {
        foreach (var (under, over, view) in ((string, string, SKRect)[])
            [("top", "jacket", new(-115f, 110f, 115f, 390f)), ("shoe", "bottom", new(-115f, 330f, 115f, 612f)), ("hair", "headwear", Head)])
        {
            foreach (var pair in from lower in packed.OfType(under) from upper in packed.OfType(over) select (string[])[lower, upper])
            {
                // One named half is enough, so naming a jacket shows it over each of the tops.
                if (names.Length == 0 || pair.Any(IsNamed))
                    Show(string.Join(" + ", pair), view, 620, Dressed(pair).Pose(Standing));
            }

            sheet.EndRow();
        }
    }

    public void Faces()
    {
        foreach (var skin in Skins)
        {
            using var doll = Dressed(names).WithSkin(skin);
            foreach (var (eyes, mouth) in ((string, string)[])
                [("forward", "neutral"), ("closed", "happy"), ("left", "sad"), ("right", "angry"), ("open", "surprised")])
            {
                foreach (var (group, state) in ((string, string)[])[("lefteye", eyes), ("righteye", eyes), ("mouth", mouth)])
                    doll.Skeleton.SlotGroups.TrySetState(group, state);
                sheet.Add($"{eyes}, {mouth}", Head, 760);
            }

            foreach (var end in (float[])[-2f, 2f])
            {
                // Pose without moments goes back to the setup pose. Adjust adds to X, so without
                // this the shift at -2 would cancel out the one at 2.
                Adjust(doll.Pose().Skeleton, end);
                sheet.Add($"sliders at {end}", Head, 760);
            }

            sheet.EndRow();
        }
    }

    /// <summary>Eight frames of each animation. A name is that of an asset, or "asset/animation".</summary>
    public void Moves()
    {
        // The thing that hangs lowest among those with a slot after "skirt", so that each move is
        // also tried with the longest one.
        var skirt = packed.Worn.Where(worn => packed[worn].Slots.Any(slot => slot.After == "skirt")).MinBy(HemOf);
        foreach (var name in (names.Length > 0 ? names : packed.Moving).Select(name => name.Split('/')))
        {
            var asset = packed[name[0]];
            foreach (var clip in asset.Animations.Values.Where(clip => name.Length == 1 || clip.Name == name[1]))
            {
                // An asset with bones of its own is a whole figure and plays alone; one without
                // them needs the avatar as its body.
                if (asset.Bones.Count > 0)
                {
                    Frames(name[0], clip, Pet, new Doll(asset, []), []);
                    continue;
                }

                foreach (var outfit in (List<string>[])[packed.Wearing(), packed.Wearing(skirt!)])
                    Frames(name[0], clip, Wide, new Doll(packed["avatar"], [.. outfit.Select(worn => packed[worn]), asset]), [Standing, .. FaceOf(asset)]);
            }
        }
    }

    /// <summary>Outfits that hold every worn thing once, and the pets, as small and coarse as in a room.</summary>
    public void Crowd()
    {
        sheet.Ground = SKColor.Parse("#D9C7A8");
        var byType = packed.Worn.Where(worn => names.Length == 0 || IsNamed(worn)).GroupBy(worn => packed.TypesOf(worn)[0]).Select(type => type.ToList()).ToList();
        // Each pair of numbers shares the index number / 2: the even one takes from the types at
        // even places, the odd one from the others, so no thing is picked twice. Types of 3 and 1
        // things give 6 outfits, of which number 2 wears the second thing of the first type and
        // number 3 finds nothing and shows the plain model. If no thing fits, the maximum is 0 and
        // only pets follow.
        for (var number = 0; number < byType.Select(type => type.Count).DefaultIfEmpty().Max() * 2; number++)
        {
            var outfit = byType.Where((type, index) => number / 2 < type.Count && (number + index) % 2 == 0).Select(type => type[number / 2]);
            // Skins repeat after 6 outfits and steps of the walk after 8: number 9 has the fourth
            // skin at about 0.1.
            BothWays(Dressed([.. outfit]).WithSkin(Skins[number % Skins.Length]).Pose(Moment("default", "walk", number * 0.1f % 0.8f)));
        }

        foreach (var pet in packed.Pets)
            BothWays(new Doll(packed[pet], []));
    }

    /// <summary>A name is a part of the ids.</summary>
    public void Previews()
    {
        foreach (var file in packed.Previews.Where(file => names.Length == 0 || names.Any(file.Key.Contains)))
        {
            var id = file.Key[..file.Key.LastIndexOf('_')];
            var renderer = new SceneObject(id).AddComponent<SpriteRenderer>();
            renderer.Sprite = new Sprite(Texture.Decode(file.Bytes, id));
            // Dividing by the width makes the sprite one unit of the world wide. The quarter
            // squeezes the height, so a picture four times as high as wide comes out square.
            renderer.Transform.LocalScale = new Vector3(1f, 0.25f, 1f) / renderer.Sprite.Size.X;
            renderer.SharedMaterial = new Material("VYX/ColourableTexture");
            foreach (var (layer, color) in OfPlayer)
                renderer.SharedMaterial.SetColor(layer, color);
            // These come after the player's colours and win where both set the same layer. The
            // slot's last sign picks the layer, so "_col2" sets "_Color2".
            foreach (var (key, attachment) in packed[id.EndsWith("_girl", StringComparison.Ordinal) ? id[..^5] : id].Skins.SelectMany(skin => skin.Attachments).Where(entry => entry.Key.Slot.Contains("_col", StringComparison.Ordinal)))
                renderer.SharedMaterial.SetColor($"_Color{key.Slot[^1]}", attachment.Color);
            // The view's middle lies at y 600, which is height 0 in the world, where the sprite
            // stands. Its 334 units are 1.002 in the world, just enough for the sprite.
            sheet.Add(id, new SKRect(-167f, 433f, 167f, 767f), names.Length == 0 ? 280 : 460);
            renderer.SceneObject.DestroyNow();
        }
    }

    /// <summary>Moves the face to the limits that its drawings must bear.</summary>
    private static void Adjust(Skeleton skeleton, float value)
    {
        // At 2 the left eye moves by 2 units and the right one by -4, while both grow to 1.14, the
        // nose to 1.3 and the mouth to 1.24. X is added to and not set, so the skeleton must come
        // in its setup pose.
        foreach (var (name, growth, shift) in ((string, float, float)[])
            [("ADJ_LeftEyePosition", 0.07f, 1f), ("ADJ_RightEyePosition", 0.07f, -2f), ("ADJ_Nose", 0.15f, 0f), ("ADJ_Mouth", 0.12f, 0f)])
        {
            var bone = skeleton.FindBone(name)!;
            bone.X += value * shift * skeleton.Scale;
            bone.ScaleX = bone.ScaleY = 1f + value * growth;
        }

        skeleton.FindBone("ADJ_LeftEyeAngle")!.Rotation = 5f * value;
        skeleton.FindBone("ADJ_RightEyeAngle")!.Rotation = -5f * value;
    }

    /// <summary>A mood stands and walks with its own face.</summary>
    private static IEnumerable<(SkeletonClip, float)> FaceOf(SkeletalJsonAsset asset) =>
        asset.Animations.Values.Where(clip => clip.Name is "eyes" or "eyebrows" or "mouth").Select(clip => (clip, 0f));

    /// <summary>
    /// Fits the sides to the doll as it is posed now, with 10 units to spare, and keeps the height
    /// of Whole. Area is divided by the scale to get back to units of the drawings.
    /// </summary>
    private static SKRect Around(Doll doll) =>
        Whole with { Left = doll.Skeleton.Area.XMin / doll.Skeleton.Scale - 10f, Right = doll.Skeleton.Area.XMax / doll.Skeleton.Scale + 10f };

    /// <summary>
    /// Compares the assets and not the names, because packed hands out one instance for a key,
    /// whether it was asked by id or by drawing. An unknown name throws there.
    /// </summary>
    private bool IsNamed(string drawing) => names.Any(name => packed[name] == packed[drawing]);

    private (SkeletonClip, float) Moment(string asset, string animation, float time = 0f) => (packed[asset].Animations[animation], time);

    private Doll Dressed(params string[] things) => new(packed["avatar"], packed.Wearing(things).Select(worn => packed[worn]));

    private float HemOf(string worn)
    {
        // The thing is the skeleton's only skin, so the body and other clothes do not count in the
        // area.
        var alone = new Skeleton(packed["avatar"]);
        alone.Skin = alone.Merge(packed[worn]).Skin;
        return alone.Area.YMin;
    }

    private void Show(string caption, SKRect view, int height, Doll doll)
    {
        using (doll)
            sheet.Add(caption, view, height);
    }

    private void Frames(string asset, SkeletonClip clip, SKRect view, Doll doll, (SkeletonClip, float)[] below)
    {
        // A clip that lasts gets a row of its own; single pictures may stand side by side.
        if (clip.Duration > 0f)
            sheet.EndRow();

        using (doll)
        {
            // A clip of 0.8 is shown at 0, 0.1 and so on to 0.7, without its end. For a duration
            // of 0 all eight times are equal and Distinct leaves one.
            foreach (var time in Enumerable.Range(0, 8).Select(frame => clip.Duration * frame / 8f).Distinct())
            {
                doll.Pose([.. below, (clip, time)]);
                sheet.Add(asset == clip.Name ? $"{asset} {time:0.00}" : $"{asset}/{clip.Name} {time:0.00}", view, 300);
            }
        }
    }

    private void BothWays(Doll doll)
    {
        // BakeForRooms returns the same doll, so this disposes the figure together with its baked
        // skin.
        using (doll.BakeForRooms())
        {
            foreach (var side in (float[])[1f, -1f])
            {
                doll.Skeleton.ScaleX = side;
                sheet.Add("", Whole, 120);
            }
        }
    }
}
