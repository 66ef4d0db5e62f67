/*
 * Gives the avatar creation a model to save where no picture is drawn. Show puts a component into
 * the scene and registers it as the current preview, from which the saving code takes its model;
 * the component is its own view, and its snapshots are null.
 */
using Engine;
using Engine.Drawing;
using Vyx2.Avatars;
using Zephra.Avatars;
using Zephra.Core;
using Zephra.Creations;

namespace EndToEnd.Account;

/// <summary>Holds an avatar that is to be saved, without drawing it.</summary>
internal sealed class PlainPreview : AvatarPreview, IUgcModelView
{
    protected override IUgcModelView View => this;

    /// <summary>
    /// Has to run before the event that creates the avatar. Null gives an empty model.
    /// </summary>
    public static void Show(VyxAvatarModel? model)
    {
        var preview = new SceneObject("Preview").AddComponent<PlainPreview>();
        preview.SetAvatarModel(model ?? new VyxAvatarModel());
        Managers.GlobalValuesManager.Set<CurrentAvatarPreview>(preview);
    }

    public void SetModel(object? model)
    {
    }

    /// <summary>
    /// Reads the model that the preview already holds, which is why SetModel can ignore its
    /// argument.
    /// </summary>
    public object? GetModel() => Model;

    public override Task<Texture?> GetFaceSnapshot() => Task.FromResult<Texture?>(null);

    public override Task<Texture?> GetFullBodySnapshot() => Task.FromResult<Texture?>(null);

    protected override void OnStart()
    {
    }

    protected override Task<VyxAvatarModel> GetCurrentUserLook(CancellationToken token) => GetDefaultLook();

    protected override Task<VyxAvatarModel> GetDefaultLook() => Task.FromResult(new VyxAvatarModel());
}
