using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>Removes the upper part of the hair if the avatar wears a hat, because it would stick out.</summary>
public static class HairUnderHats
{
    public static void Flatten(Skin worn)
    {
        if (worn.Attachments.Keys.Any(key => key.Slot.StartsWith("headwear.hat", StringComparison.Ordinal)))
            worn.RemoveWhere((key, _) => key.Slot.StartsWith("hair.hair-top", StringComparison.Ordinal));
    }
}
