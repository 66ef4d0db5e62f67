using Engine;
using Plays;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Avatars;
using Zephra.Core;

namespace Residents;

/// <summary>What a resident does with the game's own means.</summary>
internal static class Making
{
    /// <summary>Wears one of the outfits of the content, and gives the id of the avatar that was saved.</summary>
    public static string PutsOn(this Player player, string outfit) => player.OpensTheWardrobe().Finds(() => SkeletalAvatarPreview.Instance!.IsInitialized).Does(async () =>
    {
        var model = AvatarModelHelper.ParseRaw(App.Resources.Load<TextAsset>("outfits/" + outfit)!.Bytes);
        SkeletalAvatarPreview.Instance!.SetSelectedAvatar(model);
        await App.Loop.NextFrame(default);
        if (!await new AvatarSavingController().SaveAvatarFromPreview(SkeletalAvatarPreview.Instance))
            throw new InvalidOperationException($"{outfit} was not saved.");
    }).Ask(() => DataModels.Get<LookDataModel>().StoredUgcId!);

    public static string WritesAStatus(this Player player, string text) =>
        player.WaitsFor(player.Ask(async () => (await new SceneObject("Status").AddComponent<WAYDViewer>().SaveAsNew(text, default)).Id!));
}
