using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>The player who is signed in, as this machine remembers him for the next run.</summary>
public sealed class UserSession() : StoredDataModelBase("last_login_data", version: 2), IPlayer
{
    /// <summary>Stands in every record where older versions kept a date.</summary>
    private const string UnusedDate = "1/1/1000";

    private static readonly TimeSpan SessionTimeout = TimeSpan.FromMinutes(5);

    private TokenInfo? token;
    private string sessionId = "";
    private DateTime sessionLastAccess;
    private CancellationTokenSource? work;

    public Login? Login { get; set; }

    /// <summary>What authorises the player's requests.</summary>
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

    /// <summary>Ends the work that is done for this player when he signs out.</summary>
    public CancellationToken CancellationToken => work?.Token ?? CancellationToken.None;

    public Profile? Profile { get; set; }

    public bool IsLoggedIn() => !string.IsNullOrWhiteSpace(Token?.AccessToken);

    public bool HasValidTokens() => !string.IsNullOrEmpty(Token?.AccessToken);

    public bool HasValidLogin() => !string.IsNullOrEmpty(Login?.Password) && !string.IsNullOrEmpty(Login.LoginName);

    public bool CanAutoLogin() => HasValidTokens() || HasValidLogin();

    public bool HasProfile() => Profile is not null;

    /// <summary>Sets the player's profile and lets the bus know of changes to his membership.</summary>
    public void SetProfile(Profile? profile)
    {
        if (Profile is not null)
            Profile.OnMembershipUpdated -= PublishMembership;
        Profile = profile;
        if (profile is not null)
            profile.OnMembershipUpdated += PublishMembership;
        DataModels.Get<LoginHistoryDataModel>().ProfileId = profile?.Id ?? "";
    }

    /// <summary>Takes over what the identity service says of the login; the password stays.</summary>
    public Login? SetOrUpdateLogin(Dictionary<string, object?>? rootDict)
    {
        var parsed = LoginServiceParser.Parse(rootDict, Login);
        Login ??= parsed;
        return parsed;
    }

    public Login? SetOrUpdateLogin(string json) => SetOrUpdateLogin(JsonText.ReadObject(json));

    /// <summary>The id of this visit; a new one after five minutes without a look at it.</summary>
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

    /// <summary>Signs the player out and ends his work; this machine still remembers his password.</summary>
    public void ClearIsLoggedIn()
    {
        Token = null;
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

    /// <summary>Signs the player out and forgets his password too.</summary>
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

    /// <summary>Forgets the player, in memory and on this machine.</summary>
    public override void Reset()
    {
        ClearIsLoggedIn();
        Login?.Reset();
        Login = null;
        if (Profile is not null)
        {
            Profile.OnMembershipUpdated -= PublishMembership;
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

        // Saves at the first look of a run.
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

    /// <summary>Takes nothing over from a record that ends too early. Says whether it held secrets, as old ones do.</summary>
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

    private void PublishMembership() =>
        EventBus.Instance.Publish(new MembershipEvent(MembershipEventType.MEMBERSHIP_UPDATED, Profile));
}
