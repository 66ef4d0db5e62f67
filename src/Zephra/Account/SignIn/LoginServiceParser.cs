namespace Zephra.Account;

/// <summary>Reads a login from an answer of the identity service, or from the claims of an access token.</summary>
public static class LoginServiceParser
{
    /// <inheritdoc cref="Parse(Dictionary{string, object}, Login)"/>
    public static Login? Parse(string? json, Login? originalLogin) => Parse(JsonText.ReadObject(json), originalLogin);

    /// <summary>Reads the id of the login that an access token belongs to; empty if the answer does not name it.</summary>
    public static string ParseLoginId(string? json)
    {
        if (JsonText.ReadObject(json) is { } info)
            return info.GetString("sub") ?? "";

        Report.Error("The id of a login could not be read");
        return "";
    }

    /// <summary>Updates the original login, or creates a new one if there is none. The password and method are kept.</summary>
    public static Login? Parse(Dictionary<string, object?>? rootDict, Login? originalLogin)
    {
        if (rootDict is null)
        {
            Report.Error("A login could not be read");
            return null;
        }

        var login = originalLogin ?? new Login();
        rootDict.TryGetString("id", out var id);
        if (string.IsNullOrEmpty(id))
            rootDict.TryGetString("loginId", out id);
        rootDict.TryGetUTCDateTime("created", out var created);
        rootDict.TryGetBool("isGuest", out var isGuest);
        rootDict.TryGetString("loginName", out var loginName);
        login.Id = id;
        login.Created = created;
        login.IsGuest = isGuest;
        login.LoginName = loginName;
        return login;
    }
}
