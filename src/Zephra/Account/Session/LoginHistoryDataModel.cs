using System.Diagnostics.CodeAnalysis;

namespace Zephra.Account;

/// <summary>The logins that were used on this machine. Players can choose theirs again without typing the password.</summary>
public sealed class LoginHistoryDataModel() : StoredDataModelBase("history", version: 2)
{
    /// <summary>The remembered logins. A login that is used again moves to the front; a new one is added at the end.</summary>
    public List<LoginHistoryData> AllPreviousLogins { get; } = [];

    /// <summary>The profile id of the player who is signed in.</summary>
    public string ProfileId { get; set; } = "";

    /// <summary>
    /// Gives the remembered logins for a list, in which each keeps his place whoever has played last: a child who can't read knows its own by that. Who is
    /// new comes last.
    /// </summary>
    public IReadOnlyList<LoginHistoryData> GetByPlace()
    {
        var last = AllPreviousLogins.Select(entry => entry.Place).DefaultIfEmpty().Max();
        foreach (var entry in AllPreviousLogins.Where(entry => entry.Place == 0))
            entry.Place = ++last;
        return [.. AllPreviousLogins.OrderBy(entry => entry.Place)];
    }

    /// <summary>Remembers a login. If it has no password, the known one is kept, unless <paramref name="clearPassword"/> is set.</summary>
    public void AddOrUpdateLogin(Login login, string? refreshToken, bool clearPassword = false, bool autoSave = true)
    {
        var entry = new LoginHistoryData(login, refreshToken);
        if (TryGetHistoryData(login, out var known))
        {
            AllPreviousLogins.Remove(known);
            if (string.IsNullOrEmpty(entry.Password))
                entry.Password = known.Password;
            if (clearPassword)
                entry.Password = "";
            AllPreviousLogins.Insert(0, entry);
        }
        else
        {
            AllPreviousLogins.Add(entry);
        }

        if (autoSave)
            Save();
    }

    /// <summary>Adds logins that were not used on this machine. Those that are known already keep their places in the list.</summary>
    public void Merge(IEnumerable<LoginHistoryData> logins)
    {
        foreach (var login in logins)
        {
            if (AllPreviousLogins.Find(entry => entry.Key == login.Key) is not { } known)
            {
                AllPreviousLogins.Add(login);
                continue;
            }

            known.RefreshToken = login.RefreshToken;
            if (!string.IsNullOrEmpty(login.Password))
                known.Password = login.Password;
        }

        Save();
    }

    public bool TryGetHistoryData(Login login, [NotNullWhen(true)] out LoginHistoryData? data)
    {
        data = AllPreviousLogins.Find(entry => entry.Id == login.Id && entry.LoginName == login.LoginName);
        return data is not null;
    }

    public void UpdateLoginName(string? loginId, string newName)
    {
        if (FindById(loginId) is { } entry)
            entry.LoginName = newName;
    }

    /// <summary>Forgets all passwords and tokens, except the passwords of guests: those are stored nowhere else.</summary>
    public void ClearHistoryCredentials()
    {
        if (AllPreviousLogins.Count == 0)
            return;

        foreach (var entry in AllPreviousLogins)
            (entry.Password, entry.RefreshToken) = (GuestPassword.Is(entry.Password) ? entry.Password : null, null);
        Save();
    }

    public void ClearTokenFromLoginCredentials(string? loginId)
    {
        if (FindById(loginId) is not { } entry)
            return;

        entry.RefreshToken = null;
        Save();
    }

    public void RemoveLogin(Login login)
    {
        if (FindById(login.Id) is { } entry)
            RemoveLogin(entry);
    }

    public void RemoveLogin(LoginHistoryData storedLogin)
    {
        AllPreviousLogins.Remove(storedLogin);
        if (FindById(storedLogin.Id) is null)
            storedLogin.LeaveList();
        Save();
    }

    public void RemoveLastRefreshToken()
    {
        if (AllPreviousLogins is [{ RefreshToken: not (null or "") } latest, ..])
            latest.RefreshToken = "";
        Save();
    }

    public override void Save()
    {
        var kept = new Dictionary<string, Credential>();
        foreach (var entry in AllPreviousLogins)
        {
            // Null means unknown, so it is not stored. An empty password was deleted on purpose and must replace the one in the secret store.
            if (entry is not { Password: null, RefreshToken: null })
                kept.TryAdd(entry.Key, new Credential(entry.Password, entry.RefreshToken));
        }

        Credentials.Instance.Logins = kept;
        base.Save();
    }

    /// <summary>Deletes the stored logins; the list in memory stays until the program ends.</summary>
    public override void Reset()
    {
        ProfileId = "";
        Credentials.Instance.Logins = new Dictionary<string, Credential>();
        base.Reset();
    }

    public override void FromBytes(ByteArray byteArray)
    {
        var mustRewrite = false;
        try
        {
            ProfileId = byteArray.ReadUTFBytes() ?? "";
            for (var left = byteArray.ReadInt(); left > 0; left--)
                mustRewrite |= ReadEntry(byteArray);
        }
        catch (Exception e)
        {
            Report.Exception(e, "Failed to read History data, probably due to invalid data");
            SetRecordAside();
            mustRewrite = true;
        }

        if (mustRewrite)
            Save();
    }

    public override void ToBytes(ByteArray byteArray)
    {
        byteArray.WriteUTFBytes(ProfileId);
        byteArray.WriteInt(AllPreviousLogins.Count);
        foreach (var entry in AllPreviousLogins)
        {
            byteArray.WriteUTFBytes(entry.Id ?? "");
            byteArray.WriteUTFBytes(entry.LoginName ?? "");
            byteArray.WriteUTFBytes("");
            byteArray.WriteUTFBytes("");
        }
    }

    /// <summary>Reads one login. Gives true if the record itself held secrets, as in old versions.</summary>
    private bool ReadEntry(ByteArray record)
    {
        var entry = new LoginHistoryData
        {
            Id = record.ReadUTFBytes(),
            LoginName = record.ReadUTFBytes(),
            Password = record.ReadUTFBytes(),
            RefreshToken = record.ReadUTFBytes(),
        };
        var hasPlainSecrets = entry is not { Password: null, RefreshToken: null };
        if (Credentials.Instance.Logins.GetValueOrDefault(entry.Key) is { } stored)
        {
            entry.Password ??= stored.Password;
            entry.RefreshToken ??= stored.RefreshToken;
        }

        AllPreviousLogins.Add(entry);
        return hasPlainSecrets;
    }

    private LoginHistoryData? FindById(string? loginId) => AllPreviousLogins.Find(entry => entry.Id == loginId);
}
