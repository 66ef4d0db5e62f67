using System.Security.Cryptography;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;

namespace Vyx2.Creations;

/// <summary>Detects unsaved work by comparing the document with the stored one. Therefore no action has to report its changes.</summary>
public partial class UGCViewer
{
    private const string IdKey = "id";
    private const string OwnerKey = "owner";
    private const string TitleKey = "title";
    private const string StoredTitleKey = "storedTitle";
    private const string PrivacyKey = "privacy";
    private const string StoredPrivacyKey = "storedPrivacy";
    private const string SentKey = "sent";
    private const string OwnContentsKey = "own";

    /// <summary>The document as it is stored; null until the player can change it, and empty if it has not been stored like this.</summary>
    private byte[]? storedForm;
    private byte[]? comparedForm;

    /// <summary>Whether elements were left out when the document was loaded, because their items or players are gone.</summary>
    private bool lacksElements;

    /// <summary>Hash of the content that was sent to be stored as a new creation but was not confirmed; null if there is none.</summary>
    private string? unansweredContent;

    /// <summary>
    /// Hashes of what was last loaded or saved here, and of all that was sent since then. If the store has something else, it comes from another
    /// machine. Null if that cannot be told, for work that was kept without them.
    /// </summary>
    private string? ownContents = "";

    /// <summary>
    /// Whether the stored creation may have been changed on another machine: the document was kept here, or has stayed open while its player was there.
    /// </summary>
    private bool mayDiffer;

    /// <summary>The <see cref="Revision"/> with which kept work has opened; null if there was none.</summary>
    private int? reopenedRevision;

    /// <summary>The work that has opened again, as it was then; null once it is saved.</summary>
    private PgcData? reopened;

    /// <summary>Raised when <see cref="IsDirty"/> has changed.</summary>
    public event Action<bool>? DirtyUpdated;

    /// <summary>Raised when <see cref="CanSave"/> has changed.</summary>
    public event Action<bool>? CanSaveUpdated;

    /// <summary>Whether the creation is being edited. Otherwise it is never compared with the stored one.</summary>
    public bool IsEdited { get; set; }

    /// <summary>Whether the player wants to store the creation as it is. It then counts as unsaved work, even if he has changed nothing.</summary>
    public bool IsWantedAsItIs { get; set; }

    /// <summary>Whether the last <see cref="CheckForChanges"/> found unsaved work.</summary>
    public bool IsDirty { get; private set; }

    /// <summary>
    /// Whether there is unsaved work, or the stored document still has elements that were left out here. The latter alone is no unsaved work, because
    /// the player loses nothing if he leaves.
    /// </summary>
    public bool CanSave
    {
        get;
        private set
        {
            if (value == field)
                return;

            field = value;
            CanSaveUpdated?.Invoke(value);
        }
    }

    /// <summary>Increases with each change that <see cref="CheckForChanges"/> finds.</summary>
    public int Revision { get; private set; }

    /// <summary>Whether unsaved work has opened again and nobody has changed it since, who may be the next player of this machine.</summary>
    public bool IsAsReopened => Revision == reopenedRevision;

    /// <summary>Looks for unsaved work. There is none while the document is still loading.</summary>
    public void CheckForChanges()
    {
        if (storedForm is null)
            return;

        var form = CurrentForm();
        if (!form.AsSpan().SequenceEqual(comparedForm))
            Revision++;
        comparedForm = form;
        SetDirty(IsWantedAsItIs || !form.AsSpan().SequenceEqual(storedForm));
    }

    /// <summary>Treats the current state as stored, so that only later changes count. Used after a new document has got its first elements.</summary>
    public void RememberAsStored()
    {
        unansweredContent = null;
        RememberAsStored(CurrentForm());
    }

    /// <summary>Finds out to which creation of the store unsaved work belongs that was kept on this machine.</summary>
    /// <param name="data">What was kept.</param>
    /// <param name="id">The creation's id; null if the work is a new one.</param>
    /// <returns>False if nobody can go on with it, since it cannot be read.</returns>
    public static bool TryReadKept(byte[] data, out string? id)
    {
        id = null;
        try
        {
            id = ReadLocal(data).AdditionalData?.GetValueOrDefault(IdKey);
            return true;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    /// <summary>Whether all of a work that was kept on this machine can be read. Otherwise it is damaged and never loads.</summary>
    public bool CanRead(byte[] data)
    {
        try
        {
            var record = ReadLocal(data);
            return Parse(record.Content!, record.Version) is not null;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    /// <summary>Keeps the creation on this machine, for the signed-in player. Returns what was written.</summary>
    public byte[] SaveLocally(string storageKey)
    {
        var kept = Describe().ToBson();
        UGCManager.Keep(storageKey, kept);
        return kept;
    }

    /// <summary>Describes the work as it was when it opened again, without the changes since then; null if it has not opened again, or was saved meanwhile.</summary>
    public byte[]? DescribeAsReopened()
    {
        if (reopened is null)
            return null;

        // What the store knows of it has not changed back.
        var about = reopened.AdditionalData ??= [];
        about[IdKey] = Id;
        about[SentKey] = unansweredContent;
        about[OwnContentsKey] = ownContents;
        return reopened.ToBson();
    }

    /// <summary>Treats unsaved work as if it had just opened again, because somebody else may have come to it.</summary>
    public void TreatAsReopened() => (reopened, reopenedRevision) = (Describe(), Revision);

    /// <summary>Loads a creation that <see cref="SaveLocally"/> has kept, as unsaved work on it.</summary>
    /// <exception cref="InvalidDataException">The bytes are not a kept creation.</exception>
    /// <exception cref="OperationCanceledException">Another document has taken its place meanwhile.</exception>
    public async Task LoadLocal(byte[] data, CancellationToken token)
    {
        var record = ReadLocal(data);
        var about = record.AdditionalData ?? [];
        Id = about.GetValueOrDefault(IdKey);
        ugcOwnerId = about.GetValueOrDefault(OwnerKey);
        Title = about.GetValueOrDefault(TitleKey);
        unansweredContent = about.GetValueOrDefault(SentKey);
        ownContents = about.GetValueOrDefault(OwnContentsKey);
        mayDiffer = true;
        Privacy = about.GetValueOrDefault(PrivacyKey) ?? Privacy;
        (StoredTitle, StoredPrivacy) = (about.GetValueOrDefault(StoredTitleKey), about.GetValueOrDefault(StoredPrivacyKey));

        if (await Load(record.Content!, record.Version, null, token) != model)
            throw new OperationCanceledException("The kept creation was given up while it was loading.");

        // From now on the player can change the document, also while the store has not answered.
        storedForm = [];
        CheckForChanges();
        (reopened, reopenedRevision) = (record, Revision);
        await FollowStore(token);
    }

    /// <summary>Whether the store has changes from another machine that are not here.</summary>
    public async Task<bool> LacksForeignChanges(CancellationToken token) =>
        mayDiffer && ownContents is not null && !string.IsNullOrEmpty(Id)
        && await UgcManager.GetUgc(Id, token) is { Data.Content: { } content } && !ownContents.Contains(Fingerprint(content));

    /// <summary>Lets the next save replace changes from another machine, since the player has said so.</summary>
    public void ReplaceForeignChanges() => mayDiffer = false;

    /// <summary>Returns the document as <see cref="Save"/> would store it. How far a movie has played makes no difference.</summary>
    protected virtual byte[] CurrentForm()
    {
        UpdateElementModels();
        RetrieveTexts(model!);
        return SerializeModel(model!);
    }

    private static PgcData ReadLocal(byte[] data)
    {
        try
        {
            if (data.BsonConvert<PgcData>() is { Content: not null } record)
                return record;
        }
        catch (Exception e)
        {
            throw new InvalidDataException("What was kept of a creation cannot be read.", e);
        }

        throw new InvalidDataException("What was kept of a creation is empty.");
    }

    private static string Fingerprint(byte[] content) => Convert.ToHexString(SHA256.HashData(content));

    private PgcData Describe() => new()
    {
        Content = FormToKeep(),
        InternalDataType = PgcIdentifier,
        Version = GetVersion(),
        AdditionalData = new()
        {
            [IdKey] = Id,
            [OwnerKey] = ugcOwnerId,
            [TitleKey] = Title,
            [StoredTitleKey] = StoredTitle,
            [PrivacyKey] = Privacy,
            [StoredPrivacyKey] = StoredPrivacy,
            [SentKey] = unansweredContent,
            [OwnContentsKey] = ownContents,
        },
    };

    /// <summary>
    /// The document without the player's password. If he closes the game when he is warned of it, he would otherwise find it there again, and publish it
    /// unwarned.
    /// </summary>
    private byte[] FormToKeep()
    {
        var form = CurrentForm();
        var texts = RetrieveTexts(model!);
        string?[] harmless = [.. texts.Select(text => text is null ? null : CheckForPassword.Hide(text))];
        if (harmless.SequenceEqual(texts))
            return form;

        var copy = Parse(form, GetVersion())!;
        UpdateModelTexts(copy, harmless);
        return SerializeModel(copy);
    }

    /// <summary>
    /// Takes over title and privacy as they were changed in the studio or on another machine meanwhile, unless the player has chosen others for the work.
    /// </summary>
    private async Task FollowStore(CancellationToken token)
    {
        var known = ownContents;
        if (string.IsNullOrEmpty(Id) || await Services.UgcService!.GetUgcInfoAsync(Id, token) is not { } stored || ownContents != known)
            return;

        var isAsReopened = IsAsReopened;
        Title = Title == StoredTitle ? stored.Title : Title;
        Privacy = Privacy == StoredPrivacy ? stored.PrivacyStatus : Privacy;
        (StoredTitle, StoredPrivacy) = (stored.Title, stored.PrivacyStatus);
        if (isAsReopened)
            reopenedRevision = Revision;
    }

    private void RememberLoaded()
    {
        if (IsEdited)
            RememberAsStored();
    }

    private void RememberAsStored(byte[] form)
    {
        storedForm = form;
        reopened = null;
        IsWantedAsItIs = false;
        SetDirty(false);
    }

    private void SetDirty(bool value)
    {
        CanSave = value || lacksElements;
        if (value == IsDirty)
            return;

        IsDirty = value;
        DirtyUpdated?.Invoke(value);
    }

    /// <summary>Makes the document a creation of its own if the stored one was changed on another machine meanwhile, so that both stay.</summary>
    private async Task SpareForeignChanges(CancellationToken token)
    {
        if (!IsOnlyOne && await LacksForeignChanges(token))
            (Id, unansweredContent) = (null, null);
    }

    /// <summary>Finds a creation that was sent earlier but not confirmed, so that the next attempt updates it instead of creating another.</summary>
    private async Task<string?> FindUnanswered(CancellationToken token)
    {
        if (unansweredContent is null)
            return null;

        var newest = await UgcManager.GetUserUgcList(GetUgcType(), "", pageSize: 3, token);
        foreach (var entry in newest.Entries)
        {
            if (entry.Id is { } id && await UgcManager.GetUgc(id, token) is { Data.Content: { } content } && Fingerprint(content) == unansweredContent)
                return id;
        }

        return null;
    }
}
