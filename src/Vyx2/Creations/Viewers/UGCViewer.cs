using Engine.Drawing;
using Vyx2.Account;
using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.Net;

namespace Vyx2.Creations;

/// <summary>Holds the document of a creation and the elements that show it. Only one load or save may run at a time.</summary>
public partial class UGCViewer : ZephraBehaviour
{
    public const string PgcIdentifier = "PgcV1";
    public const string SnapshotIdentifier = "snapshot";
    public const string PreviewIdentifier = "preview";

    protected UGCModel? model;
    protected string? ugcOwnerId;
    protected string? ugcType;
    protected Texture? snapshotTexture;

    private byte[]? lastSavedModelData;
    private int lastSavedModelVersion;
    private string?[]? lastSavedTexts;

    /// <summary>The camera for the snapshot; if null, no snapshot is saved.</summary>
    public Camera? SnapshotCamera { get; set; }

    /// <summary>The camera for the preview; if null, no preview is saved.</summary>
    public Camera? PreviewCamera { get; set; }

    public UGCElementFactory ElementFactory { get; set; } = null!;

    /// <summary>The creation's id in the store; null until it has been loaded or saved.</summary>
    [NotAuthored]
    public string? Id { get; set; }

    /// <summary>The creation's name. If it changes, the kept copy of unsaved work has to be written again.</summary>
    public string? Title
    {
        get;
        set
        {
            if (value != field)
                Revision++;
            field = value;
        }
    }

    /// <summary>Who may see the creation. As with the title, a change has to be kept.</summary>
    public string? Privacy
    {
        get;
        set
        {
            if (value != field)
                Revision++;
            field = value;
        }
    } = PrivacyStatusStrings.Public;

    /// <summary>The creation's name as the store has it; null if it is not there.</summary>
    public string? StoredTitle { get; private set; }

    /// <summary>Who may see the creation as the store has it; null if it is not there.</summary>
    public string? StoredPrivacy { get; private set; }

    /// <summary>Whether to show items that the owner has given away since he placed them.</summary>
    public bool ShowGifted { get; set; }

    public T? GetModel<T>()
        where T : UGCModel => (T?)model;

    public virtual Bounds GetBounds() => default;

    public virtual string GetUgcType() => string.IsNullOrEmpty(ugcType) ? "Default" : ugcType;

    public virtual string? GetOwnerId() => string.IsNullOrEmpty(ugcOwnerId) ? Current.Profile?.Id : ugcOwnerId;

    /// <summary>Returns null if the store does not have the creation.</summary>
    public async Task<PGCDownloadingInfoBase?> Load(string ugcId, CancellationToken token) =>
        await UgcManager.GetUgcInfo(ugcId, token) is { } info && await Load(info, token) is not null ? info : null;

    public virtual async Task<UGCModel?> Load(PGCDownloadingInfoBase info, CancellationToken token)
    {
        Title = StoredTitle = info.Title;
        ugcOwnerId = info.Owner;
        ugcType = info.Type;
        Id = info.Id;
        Privacy = StoredPrivacy = info.PrivacyStatus;
        if (await UgcManager.GetUgcGenericBinary(info, token) is not { } record)
            return null;

        lastSavedModelData = record.Content ?? [];
        ownContents = Fingerprint(lastSavedModelData);
        lastSavedModelVersion = record.Version;
        lastSavedTexts = record.Texts ?? (info.Owner == Current.Profile?.Id ? null : []);
        var loaded = await Load(lastSavedModelData, lastSavedModelVersion, lastSavedTexts, token);
        RememberLoaded();
        return loaded;
    }

    /// <param name="texts">
    /// The checked texts that replace those in the document. Null keeps the document's own, which only its owner may see until they are saved as a list.
    /// </param>
    /// <exception cref="InvalidDataException">The bytes are not a valid document.</exception>
    public virtual async Task<UGCModel> Load(byte[] modelData, int version, string?[]? texts, CancellationToken token)
    {
        var loaded = Parse(modelData, version) ?? throw new InvalidDataException($"Parsed UGC model (id: {Id}) is null");
        if (texts is not null)
            UpdateModelTexts(loaded, texts);

        await SetModel(loaded, token);
        return loaded;
    }

    public async Task RestoreToLastSavedVersion(CancellationToken token)
    {
        if (lastSavedModelData is null)
            return;

        await Load(lastSavedModelData, lastSavedModelVersion, lastSavedTexts, token);
        RememberLoaded();
    }

    public async Task SetModel(UGCModel model, CancellationToken token)
    {
        this.model = model;
        RemoveAllElements();
        var count = model.Elements?.Count;
        await PopulateFromModel(token);
        lacksElements = model.Elements?.Count < count;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        DataModels.Get<SceneData>().LastViewer = this;
        this.Listen<NewsMissedEvent>(_ => CatchUp());
        this.Listen<PresenceEvent>(e => mayDiffer |= e.Type == PresenceEventType.TAKING_OVER);
    }

    protected override void OnDestroyed()
    {
        if (DataModels.GetIfExist<SceneData>() is { } scene && scene.LastViewer == this)
            scene.LastViewer = null;
        base.OnDestroyed();
    }

    private void CatchUp()
    {
        mayDiffer = true;
        if (ugcOwnerId == Current.Profile?.Id)
            FollowStore(Lifetime).Detach("Title and privacy may be offered as they were");
    }

    protected virtual UGCModel? DeserializeModel(byte[] modelData, int version) => SerializationUtility.Deserialize<UGCModel>(modelData);

    protected virtual void UpdateModelTexts(UGCModel model, string?[] texts) => model.PutTextsBack(texts);

    private UGCModel? Parse(byte[] modelData, int version)
    {
        try
        {
            var parsed = DeserializeModel(modelData, version);
            UGCModel.EachOnce(parsed?.Elements);
            return parsed;
        }
        catch (Exception e)
        {
            throw new InvalidDataException($"UGC model (id: {Id}) parsing failed with message {e.Message} stacktrace: {e.StackTrace}", e);
        }
    }
}
