using System.ComponentModel;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>The player who is signed in. His login is stored on this machine for the next run.</summary>
public sealed class UserSession() : StoredDataModelBase("last_login_data", version: 2), IPlayer
{
    /// <summary>Written to every record in place of a date that older versions stored there.</summary>
    private const string UnusedDate = "1/1/1000";

    private static readonly TimeSpan SessionTimeout = TimeSpan.FromMinutes(5);

    private TokenInfo? token;
    private string sessionId = "";
    private DateTime sessionLastAccess;
    private CancellationTokenSource? work;

    public Login? Login { get; set; }

    /// <summary>The tokens that authorise the player's requests.</summary>
    public TokenInfo? Token
    {
        get => token;
        set
        {
            token = value;
            if (value is not null)
                work ??= new CancellationTokenSource();
        }
    }

    public string? Id => Profile?.Id;

    public string? Name => Profile?.Name;

    public string? Country => Profile?.Country;

    public string? Culture => Profile?.Culture;

    public string? AccessToken => Token?.AccessToken;

    public string SessionId => RefreshSessionId();

    public string? PreviousSessionId { get; private set; }

    /// <summary>Cancelled when the player signs out.</summary>
    public CancellationToken CancellationToken => work?.Token ?? CancellationToken.None;

    public Profile? Profile { get; set; }

    /// <summary>Whether the player has just typed his password, so that it is surely he who plays.</summary>
    public bool HasTypedPassword { get; set; }

    public bool IsLoggedIn() => !string.IsNullOrWhiteSpace(Token?.AccessToken);

    public bool HasValidTokens() => !string.IsNullOrEmpty(Token?.AccessToken);

    public bool HasValidLogin() => !string.IsNullOrEmpty(Login?.Password) && !string.IsNullOrEmpty(Login.LoginName);

    public bool CanAutoLogin() => HasValidTokens() || HasValidLogin();

    public bool HasProfile() => Profile is not null;

    /// <summary>Sets the player's profile. From then on, publishes changes of its membership, and keeps its portrait for the list of players.</summary>
    public void SetProfile(Profile? profile)
    {
        StopFollowing(Profile);
        Profile = profile;
        if (profile is not null)
        {
            profile.OnMembershipUpdated += PublishMembership;
            profile.PropertyChanged += KeepPortrait;
            KeepPortrait();
        }

        DataModels.Get<LoginHistoryDataModel>().ProfileId = profile?.Id ?? "";
    }

    /// <summary>Updates the login with the identity service's data; the password is kept.</summary>
    public Login? SetOrUpdateLogin(Dictionary<string, object?>? rootDict)
    {
        var parsed = LoginServiceParser.Parse(rootDict, Login);
        Login ??= parsed;
        return parsed;
    }

    public Login? SetOrUpdateLogin(string json) => SetOrUpdateLogin(JsonText.ReadObject(json));

    /// <summary>The id of the current visit. After five minutes without a call, the next call starts a new visit.</summary>
    public string RefreshSessionId()
    {
        var now = CurrentServerTime.UtcNow;
        if (sessionId.Length == 0 || now - sessionLastAccess > SessionTimeout)
        {
            PreviousSessionId = sessionId;
            sessionId = Guid.NewGuid().ToString();
            Save();
        }

        sessionLastAccess = now;
        return sessionId;
    }

    public Task<bool> RenewAccess(CancellationToken ct) => Services.LoginService.RenewAuthenticationIfExpired(ct);

    public void DistrustToken(string token)
    {
        if (Token?.AccessToken == token)
            Token.ExpiresAt = DateTime.MinValue;
    }

    /// <summary>Signs the player out and cancels his running work; his password stays stored.</summary>
    public void ClearIsLoggedIn()
    {
        (Token, HasTypedPassword) = (null, false);
        var ended = work;
        work = null;
        try
        {
            ended?.Cancel();
        }
        catch (AggregateException e)
        {
            Log.Exception(e, "Work of the player who signed out did not end well");
        }

        ended?.Dispose();
    }

    /// <summary>Signs the player out and forgets his password.</summary>
    public void ClearPasswordAndToken()
    {
        ClearIsLoggedIn();
        if (Login is null)
            return;

        Login.Password = "";
        var history = DataModels.Get<LoginHistoryDataModel>();
        if (Login.IsGuest)
            history.RemoveLogin(Login);
        else
            history.AddOrUpdateLogin(Login, refreshToken: null, clearPassword: true, autoSave: true);
        Save();
    }

    public override void Save()
    {
        Credentials.Instance.Session = Credential.Of(Login?.Password, Token?.RefreshToken, Token?.AccessToken);
        base.Save();
    }

    /// <summary>Deletes the player's data from memory and from this machine.</summary>
    public override void Reset()
    {
        ClearIsLoggedIn();
        Login?.Reset();
        Login = null;
        if (Profile is not null)
        {
            StopFollowing(Profile);
            Profile.Reset();
            Profile = null;
        }

        Credentials.Instance.Session = null;
        base.Reset();
    }

    public override void FromBytes(ByteArray byteArray)
    {
        bool hasPlainSecrets;
        try
        {
            hasPlainSecrets = Read(byteArray);
        }
        catch (Exception e)
        {
            Log.Exception(e, "The record of the last login is damaged, the player has to sign in again");
            SetRecordAside();
            return;
        }

        // The first call of a run always starts a new visit, and saves the record.
        RefreshSessionId();
        if (hasPlainSecrets)
            Save();
    }

    public override void ToBytes(ByteArray byteArray)
    {
        byteArray.WriteBool(Token is not null);
        if (Token is not null)
        {
            byteArray.WriteUTFBytes("");
            byteArray.WriteUTFBytes("");
            byteArray.WriteLong(Token.ExpiresIn);
            byteArray.WriteUTFBytes(Token.TokenType ?? "");
        }

        byteArray.WriteBool(Login?.IsGuest ?? false);
        byteArray.WriteUTFBytes(Login?.LoginName ?? "");
        byteArray.WriteUTFBytes("");
        byteArray.WriteUTFBytes(UnusedDate);
        byteArray.WriteUTFBytes(Login?.Id ?? "");
        byteArray.WriteInt((int)(Login?.Method ?? LoginMethod.UsernameAndPassword));
        byteArray.WriteUTFBytes(sessionId);
    }

    /// <summary>
    /// Reads the record; nothing is changed if it is incomplete. Gives true if the record itself held secrets, as in old versions.
    /// </summary>
    private bool Read(ByteArray record)
    {
        var stored = Credentials.Instance.Session;
        var readToken = new TokenInfo();
        var plain = new Credential(null, null);
        if (record.ReadBool())
        {
            plain = new Credential(null, AccessToken: record.ReadUTFBytes(), RefreshToken: record.ReadUTFBytes());
            readToken.AccessToken = plain.AccessToken ?? stored?.AccessToken;
            readToken.RefreshToken = plain.RefreshToken ?? stored?.RefreshToken;
            readToken.ExpiresIn = record.ReadLong();
            readToken.TokenType = record.ReadUTFBytes();
        }

        var readLogin = new Login { IsGuest = record.ReadBool(), LoginName = record.ReadUTFBytes() };
        plain = plain with { Password = record.ReadUTFBytes() };
        readLogin.Password = plain.Password ?? stored?.Password;
        record.ReadUTFBytes();
        readLogin.Id = record.ReadUTFBytes();
        readLogin.Method = (LoginMethod)record.ReadInt();
        sessionId = record.ReadUTFBytes() ?? "";
        (Token, Login) = (readToken, readLogin);
        return plain != new Credential(null, null);
    }

    private void StopFollowing(Profile? profile)
    {
        profile?.OnMembershipUpdated -= PublishMembership;
        profile?.PropertyChanged -= KeepPortrait;
    }

    private void KeepPortrait(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(Profile.SnapshotFaceResourcePath))
            KeepPortrait();
    }

    private void KeepPortrait() => KeptPortrait.Keep(Login?.Id, Profile?.SnapshotFaceResourcePath, CancellationToken)
        .Detach("The list of players shows no portrait or an old one");

    private void PublishMembership() =>
        EventBus.Instance.Publish(new MembershipEvent(MembershipEventType.MEMBERSHIP_UPDATED, Profile));
}
