/*
 * Draws a look's snapshot and title in a shop cell, and dresses the active avatar in the look when
 * the cell is clicked. A click loads the stored documents, takes the avatars out of them and
 * replaces the dressed avatar's items with theirs. The loading runs under WhileShown, which is
 * cancelled when the cell is reset or gets another model.
 */
using Vyx2.Creations;
using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>The cell of a look. A click puts the look on the avatar that is being dressed.</summary>
public class LooksUgcRenderer : UgcRenderer
{
    private const string Deleted = "deleted";
    private const string PgcIdentifier = "PgcV1";

    private ButtonUI previewButton = null!;
    private CancellationTokenSource? work;

    public override float AspectRatio => 0.53f;

    /// <summary>Cancelled when the cell shows another look.</summary>
    protected CancellationToken WhileShown => (work ??= new CancellationTokenSource()).Token;

    public override string GetResourceId() => "looks_shop_item_renderer";

    public override void SetModel(object model)
    {
        // Setting the same model again leaves a running load alone.
        if (model != Model)
            CleanAndCancelToken();
        base.SetModel(model);
    }

    public override void RenderModel()
    {
        base.RenderModel();
        var look = UgcModel!;
        var isDeleted = look.UGCItemData.LifecycleStatus == Deleted;
        var content = GetComponentByName<ImageRawUI>("ImageRaw")!;
        content.SetTexture(look.Snapshot);
        content.Visible = look.Snapshot is not null;
        // The cast prevents integer division: a texture of 300 by 600 gives 0.5 instead of 0.
        content.AspectFitter.Ratio = (float)content.TextureWidth / content.TextureHeight;
        content.Image.Color = Color.White with { A = isDeleted ? 0.3f : 1f };
        previewButton.IsInteractable = !isDeleted;
        GetComponentByName<TextUI>("Title")!.SetText(isDeleted ? "" : look.UGCItemData.Title);
        GetComponentByName<UIBase>("Spinner")!.Visible = !look.IsSnapshotLoaded;
    }

    public override void Reset()
    {
        CleanAndCancelToken();
        base.Reset();
    }

    /// <summary>Returns the avatars from each document in which the look is stored.</summary>
    protected static async Task<List<VyxAvatarModel[]>> LoadAvatars(UGCItemListModel look, CancellationToken token)
    {
        // Info is read only after this call has completed; if it is still null, the load fails.
        await look.LoadInfo(token);
        var info = look.Info ?? throw new ServiceException("The store did not describe the look.");
        var documents = new List<VyxAvatarModel[]>();
        foreach (var resource in (info.ResourceUris ?? []).Where(resource => resource.Type == PgcIdentifier))
        {
            var record = (await Services.Require<UgcService>().GetUgcAsync(resource.Id, token))?.BsonConvert<PgcData>();
            var document = SerializationUtility.Deserialize<UGCModel>(record?.Content ?? throw new ServiceException("The look could not be downloaded."));
            // Elements that are not avatars, and avatars without a model, are dropped. The array
            // can therefore be empty, and callers must allow for that.
            documents.Add([.. (document?.Elements ?? []).OfType<AvatarElementModel>().Select(element => element.VyxAvatarModel).OfType<VyxAvatarModel>()]);
        }

        return documents;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        previewButton = GetComponentByName<ButtonUI>("Preview Button")!;
        // Subscribed once for the cell. The handler reads UgcModel at the time of the click, so it
        // uses the look shown then.
        previewButton.Clicked += () => OnPreviewButtonClicked().Detach("A look could not be shown");
    }

    protected override void OnSetModel()
    {
    }

    protected override float GetRendererRatio() => 1f / AspectRatio;

    /// <summary>Puts the look on the avatar, and takes off everything that does not belong to it.</summary>
    protected virtual async Task OnPreviewButtonClicked()
    {
        // All documents are loaded before the first item changes, so a failed or cancelled
        // download leaves the avatar as it was.
        foreach (var avatars in await LoadAvatars(UgcModel!, WhileShown))
        {
            // Only the first avatar of a document is used. A document without one is skipped, as
            // is everything when no avatar is active.
            if (avatars is not [var look, ..] || VyxAvatarModel.Active is not { } dressed)
                continue;

            // Each group is replaced as a whole: its types are removed, then the look's items of
            // those types are added.
            foreach (var types in (IReadOnlyList<string>[])[AvatarContentConstants.BodyParts, AvatarContentConstants.Clothables])
                dressed.RemoveTypesAndAddItems(types, look.GetItemsByTypes(types));
            dressed.AddItem(look.SkinColorItem);
            dressed.AddItem(look.NailColorItem);
        }
    }

    private void CleanAndCancelToken()
    {
        // The cancelled source is dropped, so that WhileShown creates a fresh one. A cancelled
        // token would stop the next load at once.
        work?.Cancel();
        work = null;
    }
}
