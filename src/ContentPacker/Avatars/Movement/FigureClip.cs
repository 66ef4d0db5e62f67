using System.Numerics;
using System.Text.Json;
using Engine.Skeletons;

namespace ContentPacker.Avatars;

/// <summary>Turns the poses of the figure into timelines of its bones. Parts that an animation does not name get none.</summary>
internal static class FigureClip
{
    /// <summary>Share of the head's tilt that long hair does not follow.</summary>
    private const float HairWeight = 0.8f;

    /// <summary>
    /// Smallest width of a spinning figure, as a share of its full width. It flips there, because a flat figure would vanish when seen edge-on.
    /// </summary>
    private const float Narrowest = 0.6f;

    /// <summary>Width of a skirt on level thighs, as a share of its width on a standing figure.</summary>
    private const float SeatedSkirt = 0.6f;

    /// <summary>Largest angle of a hem in degrees: it hangs down however far the shins are stretched out.</summary>
    private const float SteepestHem = 20f;

    private const string Smile = "smile";

    private static readonly string[] Parts =
    [
        "x", "lift", "seat", "turn", "hips", "chest", "head", "nearArm", "farArm", "nearLeg", "farLeg", "nearHand", "farHand", "farArmInFront", "eyes", "brows", "mouth",
    ];

    /// <summary>Positions of heel and toe, seen from the ankle.</summary>
    private static readonly Vector2[] Sole = [new(-12f, -34f), new(38f, -34f)];

    public static SkeletonClip Of(Script script)
    {
        if (script.NamedParts.Except(Parts).FirstOrDefault() is { } unknown)
            throw script.Refuse($"a pose has no \"{unknown}\", only {string.Join(", ", Parts)}.");

        var clip = new ClipWriter(script);
        KeyTrunk(clip);
        KeyArm(clip, "near", "Near");
        KeyArm(clip, "far", "Far");
        if (clip.Names("hips", "lift", "seat", "nearLeg", "farLeg"))
            KeyLegs(clip);
        KeyFace(clip);
        return clip.ToClip() with { BestMoment = script.BestMoment, Order = clip.Names("farArmInFront") ? FarArmInFront(clip, script.Loop is not null) : null };
    }

    private static void KeyTrunk(ClipWriter clip)
    {
        if (clip.Names("x"))
            clip.Key("Hips", clip.Curve("x"), BoneChannel.X);
        if (clip.Names("turn") && clip.Curve("turn") is var turn)
            clip.Step("Hips", BoneChannel.ScaleX, time => WidthAt(turn(time)));
        if (clip.Names("chest"))
            clip.Key("Chest", clip.Curve("chest"));
        if (!clip.Names("head"))
            return;

        var head = clip.Curve("head");
        clip.Key("Head", head);
        clip.Key("Hair", time => -HairWeight * head(time));
    }

    private static float WidthAt(float degrees)
    {
        var facing = MathF.Cos(float.DegreesToRadians(degrees));
        return MathF.CopySign(float.Lerp(Narrowest, 1f, MathF.Abs(facing)), facing);
    }

    private static void KeyArm(ClipWriter clip, string part, string side)
    {
        if (clip.Names($"{part}Hand"))
            clip.Switch($"{part}hand", clip.States($"{part}Hand", Figure.StatesOf($"{part}hand")));
        if (!clip.Names($"{part}Arm"))
            return;

        foreach (var (bone, angle) in ((string[])["Arm", "Forearm", "Hand"]).Zip(clip.Curves($"{part}Arm", 3, target => Reach(side, target))))
            clip.Key(side + bone, angle);
    }

    /// <summary>
    /// The arm angles that bring the wrist to a point of the trunk. The elbow points away from the body unless the script says "in".
    /// </summary>
    private static float[] Reach(string side, JsonElement target)
    {
        var (shoulder, elbow, wrist) = (Figure.PivotOf($"{side}Arm"), Figure.PivotOf($"{side}Forearm"), Figure.PivotOf($"{side}Hand"));
        var (upper, lower) = (Vector2.Distance(shoulder, elbow), Vector2.Distance(elbow, wrist));
        var at = target.GetProperty("at");
        var way = new Vector2(at[0].GetSingle(), Figure.Ground - at[1].GetSingle()) - shoulder;
        var length = Math.Clamp(way.Length(), upper - lower + 1f, upper + lower);
        var outwards = MathF.Sign(shoulder.X) * (target.TryGetProperty("elbow", out var asked) && asked.GetString() == "in" ? -1f : 1f);
        return
        [
            float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y)) + outwards * Corner(upper, length, lower),
            -outwards * (180f - Corner(upper, lower, length)),
            target.TryGetProperty("hand", out var hand) ? hand.GetSingle() : 0f,
        ];

        static float Corner(float a, float b, float opposite) =>
            float.RadiansToDegrees(MathF.Acos(Math.Clamp((a * a + b * b - opposite * opposite) / (2f * a * b), -1f, 1f)));
    }

    private static void KeyLegs(ClipWriter clip)
    {
        var (hips, lift, seat) = (clip.Curve("hips"), clip.Curve("lift"), clip.Curve("seat"));
        Leg[] legs = [new("Near", clip.Curves("nearLeg", 3)), new("Far", clip.Curves("farLeg", 3))];
        clip.Key("Hips", hips);
        if (clip.Names("seat"))
            clip.Key("Hips", time => seat(time) - Figure.PivotOf("Hips").Y, BoneChannel.Y);
        else
            clip.Key("Hips", time => lift(time) - legs.Min(leg => leg.SoleHeight(time, hips(time))), BoneChannel.Y);
        foreach (var leg in legs)
        {
            clip.Key($"{leg.Side}Thigh", time => leg.Thigh(time) - hips(time));
            clip.Key($"{leg.Side}Shin", time => leg.Shin(time) - leg.Thigh(time));
            clip.Key($"{leg.Side}Foot", time => leg.Foot(time) - leg.Shin(time));
        }

        foreach (var (side, pick) in ((string, Func<float, float, float>)[])[("Back", Math.Min), ("Front", Math.Max)])
        {
            clip.Key($"Skirt{side}", time => Thigh(time) - hips(time));
            clip.Key($"Skirt{side}", time => float.Lerp(1f, SeatedSkirt, Math.Clamp(Thigh(time) / 40f - 1f, 0f, 1f)), BoneChannel.ScaleX);
            clip.Key($"Hem{side}", time => Math.Min(pick(legs[0].Shin(time), legs[1].Shin(time)), SteepestHem) - Thigh(time));

            float Thigh(float time) => pick(legs[0].Thigh(time), legs[1].Thigh(time));
        }
    }

    private static void KeyFace(ClipWriter clip)
    {
        if (clip.Names("mouth"))
            clip.Switch("mouth", clip.States("mouth", Figure.StatesOf("mouth")));
        if (clip.Names("eyes"))
        {
            var eyes = clip.States("eyes", [.. Figure.StatesOf("lefteye"), Smile]);
            foreach (var (group, bone) in ((string, string)[])[("lefteye", "LeftEye"), ("righteye", "RightEye")])
            {
                clip.Switch(group, eyes.Select(state => state == Smile ? "closed" : state));
                clip.Step(bone, BoneChannel.ScaleY, eyes.Select(state => state == Smile ? -1f : 1f));
            }
        }

        if (clip.Names("brows") && clip.Curves("brows", 2) is [var raise, var tilt])
        {
            clip.Key("RightBrow", raise, BoneChannel.Y);
            clip.Key("LeftBrow", raise, BoneChannel.Y);
            clip.Key("RightBrow", tilt);
            clip.Key("LeftBrow", time => -tilt(time));
        }
    }

    /// <summary>Draws the far arm in front of the body, also while it moves there; otherwise it would jump through the body on arrival.</summary>
    private static OrderTimeline FarArmInFront(ClipWriter clip, bool loops)
    {
        var atKeys = clip.Read("farArmInFront", false, value => value.GetBoolean());
        var onTheWay = atKeys.Select((isOn, key) => isOn || (key + 1 < atKeys.Length ? atKeys[key + 1] : loops && atKeys[0]));
        return new OrderTimeline(["held", "far-hand", "far-forearm"], "near-arm", clip.KeyTimes, [.. onTheWay]);
    }

    /// <summary>A leg whose angles are measured against the ground, not against the bone above.</summary>
    private sealed record Leg(string Side, Func<float, float>[] Written)
    {
        public float Thigh(float time) => Written[0](time);

        public float Shin(float time) => Written[0](time) + Written[1](time);

        public float Foot(float time) => Written[2](time);

        public float SoleHeight(float time, float hipsAngle)
        {
            var (hips, hip, knee, ankle) = (Figure.PivotOf("Hips"), Figure.PivotOf($"{Side}Thigh"), Figure.PivotOf($"{Side}Shin"), Figure.PivotOf($"{Side}Foot"));
            return hips.Y + Rise(hip - hips, hipsAngle) + Rise(knee - hip, Thigh(time)) + Rise(ankle - knee, Shin(time)) + Sole.Min(point => Rise(point, Foot(time)));
        }

        private static float Rise(Vector2 limb, float degrees) => Vector2.Transform(limb, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees))).Y;
    }
}
