/*
 * Turns the player's values for eyes, nose and mouth into changes of the matching bones. Apply
 * finds each item and its bones; Move, Scale and Turn then choose a limit by the sign of the value
 * and multiply it by the number of steps. A limit is therefore the amount for one step, not for
 * the whole range.
 */
using System.Numerics;
using Engine.Skeletons;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Avatars;

/// <summary>Applies the player's sizes, distances and angles to the bones of the face. They add to the pose, so reset it first.</summary>
internal static class FaceAdjustments
{
    public static void Apply(Skeleton skeleton, VyxAvatarModel model)
    {
        var limits = SkeletalConfig.Instance;
        if (model.GetItemByType(TypeEyes) is IVyxAvatarEyesItem eyes)
        {
            var (left, right) = (Bone("ADJ_LeftEyePosition"), Bone("ADJ_RightEyePosition"));
            // Distances grow with the skeleton's scale; sizes are factors and angles are turns, so
            // they are used as they are.
            Move(left, eyes.Spacing, limits.EyesSpacingLeftMin * skeleton.Scale, limits.EyesSpacingLeftMax * skeleton.Scale);
            Move(right, eyes.Spacing, limits.EyesSpacingRightMin * skeleton.Scale, limits.EyesSpacingRightMax * skeleton.Scale);
            Scale(left, eyes.Size, limits.EyesSizeMin, limits.EyesSizeMax);
            Scale(right, eyes.Size, limits.EyesSizeMin, limits.EyesSizeMax);
            Turn(Bone("ADJ_LeftEyeAngle"), eyes.Angle, limits.EyesAngleLeftMin, limits.EyesAngleLeftMax);
            Turn(Bone("ADJ_RightEyeAngle"), eyes.Angle, limits.EyesAngleRightMin, limits.EyesAngleRightMax);
        }

        if (model.GetItemByType(TypeNose) is IVyxAvatarSizableItem nose)
            Scale(Bone("ADJ_Nose"), nose.Size, limits.NoseSizeMin, limits.NoseSizeMax);
        if (model.GetItemByType(TypeMouth) is IVyxAvatarSizableItem mouth)
            Scale(Bone("ADJ_Mouth"), mouth.Size, limits.MouthSizeMin, limits.MouthSizeMax);

        Bone Bone(string name) => skeleton.FindBone(name) ?? throw new InvalidDataException($"The avatar's skeleton lacks the bone {name}.");
    }

    /// <summary>
    /// NaN counts as no change, and larger values stop at the range. The sign is dropped here
    /// because the callers use it to choose the limit.
    /// </summary>
    private static float Steps(float value) => float.IsNaN(value) ? 0f : Math.Min(Math.Abs(value), PropertySliderRange);

    private static void Move(Bone bone, float value, Vector2 min, Vector2 max)
    {
        var way = Steps(value) * (value < 0f ? min : max);
        (bone.X, bone.Y) = (bone.X + way.X, bone.Y + way.Y);
    }

    private static void Scale(Bone bone, float value, Vector2 min, Vector2 max)
    {
        // Only the difference from 1 is multiplied: if the range allows two steps, -2 with a
        // minimum of 0.9 gives 1 + 2 * (0.9 - 1) = 0.8.
        var factor = Vector2.One + Steps(value) * ((value < 0f ? min : max) - Vector2.One);
        (bone.ScaleX, bone.ScaleY) = (bone.ScaleX * factor.X, bone.ScaleY * factor.Y);
    }

    private static void Turn(Bone bone, float value, float min, float max) => bone.Rotation += Steps(value) * (value < 0f ? min : max);
}
