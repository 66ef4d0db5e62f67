/*
 * Makes the avatar classes known to two readers: UGCDeserializer for the old records and
 * SerializationHelper for the JSON that AvatarModelHelper.Parse reads. Initialize must therefore
 * run before the first such avatar is loaded.
 */
using Zephra.Avatars;
using Zephra.Creations;

namespace Vyx2.Avatars;

/// <summary>Registers the classes of stored avatars, so that they can be read.</summary>
public static class AvatarSetup
{
    public static void Initialize()
    {
        UGCDeserializer.RegisterType<AvatarModel>();
        UGCDeserializer.RegisterType<SkeletalAvatarModel>();
        SerializationHelper.Register<VyxAvatarModel>();
        SerializationHelper.Register<SimpleVyxAvatarItemModel>();
        SerializationHelper.Register<SimpleVyxAvatarSkinColorItem>();
        SerializationHelper.Register<SimpleVyxAvatarNailColorItem>();
        SerializationHelper.Register<SimpleVyxAvatarSizableItem>();
        SerializationHelper.Register<SimpleVyxAvatarEyesItem>();
    }
}
