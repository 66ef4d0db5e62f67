using System.Security.Cryptography;
using Zephra.Account;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>
/// Unsaved work is found by comparing the document, as it would be stored now, with what the store has. So no action has
/// to report itself, and none can be forgotten.
/// </summary>
public partial class UGCViewer
{
    private const string IdKey = "id";
    private const string OwnerKey = "owner";
    private const string TitleKey = "title";
    private const string PrivacyKey = "privacy";
    private const string SentKey = "sent";

    private byte[]? storedForm;
    private byte[]? comparedForm;

    /// <summary>Tells the content that was sent to be stored as new and has had no answer.</summary>
    private string? unansweredContent;

    /// <summary>Raised when <see cref="IsDirty"/> has changed.</summary>
    public event Action<bool>? DirtyUpdated;

    /// <summary>Set by an editor. What is only looked at is never compared.</summary>
    public bool IsEdited { get; set; }

    /// <summary>Whether there was unsaved work when <see cref="CheckForChanges"/> last looked.</summary>
    public bool IsDirty { get; private set; }

    /// <summary>Grows with each change that <see cref="CheckForChanges"/> finds.</summary>
    public int Revision { get; private set; }

    public void CheckForChanges()
    {
        if (model is null)
            return;

        var form = CurrentForm();
        if (!form.AsSpan().SequenceEqual(comparedForm))
            Revision++;
        comparedForm = form;
        SetDirty(!form.AsSpan().SequenceEqual(storedForm));
    }

    /// <summary>Has later changes compared with the present state: with a new document once it has its first content.</summary>
    public void RememberAsStored() => RememberAsStored(CurrentForm());

    /// <summary>Keeps the creation on this machine, for the player who is signed in.</summary>
    public void SaveLocally(string storageKey)
    {
        var record = new PgcData
        {
            Content = CurrentForm(),
            InternalDataType = PgcIdentifier,
            Version = GetVersion(),
            AdditionalData = new()
            {
                [IdKey] = Id,
                [OwnerKey] = ugcOwnerId,
                [TitleKey] = Title,
                [PrivacyKey] = Privacy,
                [SentKey] = unansweredContent,
            },
        };
        Managers.LocalStorageManager.SaveForProfile(record.ToBson(), storageKey, DataModels.Get<UserSession>().Id);
    }

    /// <summary>Shows what <see cref="SaveLocally"/> has kept, as unsaved work on the same creation.</summary>
    /// <exception cref="InvalidDataException">The bytes are nothing that was kept.</exception>
    public async Task LoadLocal(byte[] data, CancellationToken token)
    {
        var record = ReadLocal(data);
        var about = record.AdditionalData ?? [];
        Id = about.GetValueOrDefault(IdKey);
        ugcOwnerId = about.GetValueOrDefault(OwnerKey);
        Title = about.GetValueOrDefault(TitleKey);
        unansweredContent = about.GetValueOrDefault(SentKey);
        Privacy = about.GetValueOrDefault(PrivacyKey) ?? Privacy;
        var stored = (lastSavedModelData, lastSavedModelVersion, lastSavedTexts);
        await Load(record.Content!, record.Version, null, token);
        (lastSavedModelData, lastSavedModelVersion, lastSavedTexts) = stored;
        storedForm = null;
        CheckForChanges();
    }

    /// <summary>The document as <see cref="Save"/> would store it. Whoever plays a creation back answers as if it stood at its beginning.</summary>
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

    private void RememberLoaded()
    {
        if (IsEdited)
            RememberAsStored();
    }

    private void RememberAsStored(byte[] form)
    {
        storedForm = form;
        SetDirty(false);
    }

    private void SetDirty(bool value)
    {
        if (value == IsDirty)
            return;

        IsDirty = value;
        DirtyUpdated?.Invoke(value);
    }

    /// <summary>
    /// A creation that was sent before, but whose answer was lost, may stand in the store. It is looked for, so that the next
    /// try changes it and does not make a second one.
    /// </summary>
    private async Task<string?> FindUnanswered(CancellationToken token)
    {
        if (unansweredContent is null)
            return null;

        var newest = await UgcManager.GetUserUgcList(GetUgcType(), "", pageSize: 3, token) ?? throw new ServiceException("The store did not say what it has.");
        foreach (var entry in newest.Entries)
        {
            if (entry.Id is { } id && await UgcManager.GetUgc(id, token) is { Data.Content: { } content } && Fingerprint(content) == unansweredContent)
                return id;
        }

        return null;
    }
}
