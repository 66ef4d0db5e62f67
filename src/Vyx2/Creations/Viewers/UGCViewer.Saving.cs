using Engine.Drawing;
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Creations;
using Zephra.Net;

namespace Vyx2.Creations;

public partial class UGCViewer
{
    /// <summary>Raised just before the creation is sent, so that it can be kept on this machine first.</summary>
    public event Action? Saving;

    /// <summary>Raised when the store has saved the creation, even if nothing had changed.</summary>
    public event Action? Saved;

    /// <summary>
    /// Saves the creation: updates the stored one, or creates it if there is no id yet. A save that has begun is finished, even if the
    /// screen or the game closes.
    /// </summary>
    /// <param name="token">Cancels the save only before it has begun.</param>
    public virtual Task<UgcItem> Save(CancellationToken token) => SaveOrUpdate(asNew: false, token);

    /// <inheritdoc cref="Save"/>
    public virtual Task<UgcItem> SaveAsNew(CancellationToken token) => SaveOrUpdate(asNew: true, token);

    public void SetSnapshotTexture(Texture? texture) => snapshotTexture = texture;

    public virtual string[]? GetParticipantId() => null;

    /// <summary>The version of the format that <see cref="SerializeModel"/> writes.</summary>
    public virtual int GetVersion() => 1;

    public virtual IntVector2 GetSnapshotResolution() => new(512, 512);

    public virtual IntVector2 GetPreviewResolution() => new(1600, 720);

    /// <summary>Creates the picture of the creation. The caller must destroy it, unless <see cref="Keeps"/> returns true for it.</summary>
    public virtual Texture GenerateSnapshot() => TakePicture(SnapshotCamera!, GetSnapshotResolution());

    public virtual Texture GeneratePreview() => TakePicture(PreviewCamera!, GetPreviewResolution());

    /// <summary>Takes a picture of what is shown now, in which each element looks its best.</summary>
    public Texture TakePicture(Camera camera, IntVector2 size)
    {
        var pictured = elements.Where(element => element.IsAlive() && element.Active).OfType<IPictured>().ToList();
        pictured.ForEach(element => element.BeginPicture());
        try
        {
            return GetScreenshotFromCamera(camera, size);
        }
        finally
        {
            pictured.ForEach(element => element.EndPicture());
        }
    }

    /// <summary>Whether a stored creation can no longer be changed, so that a changed text is stored as a new creation.</summary>
    protected virtual bool IsFinal => false;

    /// <summary>Whether a player has only one creation of this kind.</summary>
    protected virtual bool IsOnlyOne => false;

    /// <summary>Whether a picture is still needed after it has been saved.</summary>
    protected virtual bool Keeps(Texture picture) => picture == snapshotTexture;

    protected virtual Texture GetScreenshotFromCamera(Camera camera, IntVector2 size) => camera.TakePicture(size.X, size.Y);

    protected virtual byte[] SerializeModel(UGCModel model) => SerializationUtility.Serialize(model);

    protected virtual string?[] RetrieveTexts(UGCModel model) => model.CollectTexts();

    protected virtual Dictionary<string, string?>? GetAdditionalData(UGCModel model) => null;

    protected virtual void TrackQuillfenSavingAction(bool isNewUGC, UgcItem item, QuillfenBaseContext? context) =>
        QuillfenEntityActionHandler.CreateEvent(GetUgcType(), isNewUGC ? "create" : "edit", null, item.Id, "save", context);

    /// <summary>
    /// Sets an attribute of the player's profile to a creation that has just been stored. If that fails, the next attempt to save the same creation
    /// finds it in the store and does not add another.
    /// </summary>
    protected async Task ShowInProfile(UgcItem item, string? former, Action<VYX2ProfileAttributes, string?> set, CancellationToken token)
    {
        try
        {
            await MyProfile.Instance.SaveChange(former, item.Id, set, token);
        }
        catch (ServiceException)
        {
            unansweredContent = Fingerprint(lastSavedModelData!);
            throw;
        }
    }

    private Task<UgcItem> SaveOrUpdate(bool asNew, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        var saving = Store(asNew, DataModels.Get<UserSession>().CancellationToken);
        App.Lifecycle.FinishBeforeQuit(saving);
        return saving;
    }

    /// <summary>Stores the creation. All that is sent is taken before the first wait, because the screen may close during it.</summary>
    private async Task<UgcItem> Store(bool asNew, CancellationToken token)
    {
        UpdateElementModels();
        var record = ConvertModelToPgcData(model!);
        var resources = GenerateResourceList(record);
        var (title, privacy) = (Title, Privacy);
        if (!asNew)
            await SpareForeignChanges(token);
        var isNewUGC = string.IsNullOrEmpty(Id);
        var sentBefore = asNew || isNewUGC ? await FindUnanswered(token) : null;
        if (asNew || isNewUGC)
            (Id, asNew) = sentBefore is null || IsFinal ? (Id, true) : (sentBefore, false);

        var isThere = IsFinal && sentBefore is not null && Fingerprint(record.Content!) == unansweredContent;
        var item = isThere ? await FindItem(sentBefore!, token) : await Upload(record, resources, asNew, title, privacy, token);
        Id = item.Id;
        (StoredTitle, StoredPrivacy) = (title, privacy);
        unansweredContent = null;
        ownContents = Fingerprint(record.Content!);
        lastSavedModelData = record.Content;
        lastSavedModelVersion = record.Version;
        lastSavedTexts = record.Texts;
        lacksElements = false;
        RememberAsStored(record.Content!);
        Saved?.Invoke();
        TrackQuillfenSavingAction(isNewUGC, item, null);
        SendDailyGoalsEvent(item);
        return item;
    }

    private static async Task<UgcItem> FindItem(string id, CancellationToken token) =>
        FormattingUtility.PGCDownloadingInfoBaseToUgcItem(await UgcManager.GetUgcInfo(id, token) ?? throw new ServiceException("The store did not say what it has saved."));

    /// <summary>Sends the creation. If the stored one can no longer be changed, the next save creates a new one.</summary>
    private async Task<UgcItem> Upload(PgcData record, List<PgcUploadingResource> resources, bool asNew, string? title, string? privacy, CancellationToken token)
    {
        var sent = Fingerprint(record.Content!);
        if (asNew)
            unansweredContent = sent;
        if (ownContents is not null)
            ownContents += " " + sent;
        Saving?.Invoke();

        var service = Services.UgcService!;
        try
        {
            return await (asNew
                ? service.CreateUgcAsync(GetOwnerId()!, GetUgcType(), title, privacy, GetParticipantId(), SnapshotIdentifier, resources, token)
                : service.UpdateUgcAsync(Id!, GetOwnerId()!, title, privacy, GetParticipantId(), SnapshotIdentifier, resources, token));
        }
        catch (NotChangeableException)
        {
            (Id, unansweredContent) = (null, null);
            throw;
        }
        catch (ServiceUnreachableException) when (asNew && !DataModels.Get<DiscoveryDataModel>().KnowsAdditions)
        {
            // Such a store is not asked twice to create something, so one lost answer leads here.
            if (await FindArrived(token) is { } item)
                return item;
            throw;
        }
    }

    private async Task<UgcItem?> FindArrived(CancellationToken token)
    {
        try
        {
            return await FindUnanswered(token) is { } id ? await FindItem(id, token) : null;
        }
        catch (ServiceException)
        {
            return null;
        }
    }

    /// <summary>Creates the record to store. The texts must be collected first, because that writes their indexes into the document.</summary>
    private PgcData ConvertModelToPgcData(UGCModel document) => new()
    {
        Texts = RetrieveTexts(document),
        Content = SerializeModel(document),
        InternalDataType = PgcIdentifier,
        Version = GetVersion(),
        AdditionalData = GetAdditionalData(document),
    };

    private List<PgcUploadingResource> GenerateResourceList(PgcData record)
    {
        List<PgcUploadingResource> resources = [new(record.ToBson(), "", PgcIdentifier)];
        if (SnapshotCamera.IsAlive())
            AddPicture(GenerateSnapshot(), SnapshotIdentifier);
        if (PreviewCamera.IsAlive())
            AddPicture(GeneratePreview(), PreviewIdentifier);
        return resources;

        void AddPicture(Texture picture, string resourceType)
        {
            resources.Add(new PgcUploadingResource(picture.EncodePng(), "png", resourceType));
            if (!Keeps(picture))
                picture.Destroy();
        }
    }

    private void SendDailyGoalsEvent(UgcItem item)
    {
        foreach (var goal in CreationKinds.Find(item.Type)?.CreateGoals.Where(IsReached) ?? [])
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(goal));

        bool IsReached(string goal) =>
            (!goal.EndsWith("_with_music", StringComparison.Ordinal) || HasElement(UGCElementType.Music)) &&
            (!goal.EndsWith("_with_shape", StringComparison.Ordinal) || HasElement(UGCElementType.ResizeableSprite));
    }
}
