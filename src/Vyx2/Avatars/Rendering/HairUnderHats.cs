using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>Hair that stands up from the head finds no room under a hat.</summary>
public static class HairUnderHats
{
    public static void Flatten(Skin worn)
    {
        if (worn.Attachments.Keys.Any(key => key.Slot.StartsWith("headwear.hat", StringComparison.Ordinal)))
            worn.RemoveWhere((key, _) => key.Slot.StartsWith("hair.hair-top", StringComparison.Ordinal));
    }
}
