using Newtonsoft.Json;

namespace Zephra.Account;

/// <summary>Gets the tokens that prove to the backend that a new player is not a bot.</summary>
public sealed class RecaptchaManager
{
    private readonly Dictionary<string, Action<string>> requestedTokens = [];

    private Task? initialization;

    /// <summary>Passes a token to the callback; an empty one, at once, if the check is switched off or not available on this machine.</summary>
    public void GetTokenForAction(string action, Action<string> onTokenReceived)
    {
        if (ServiceLocator.Find<IRecaptchaTokenHandler>() is not { } handler ||
            (initialization is null && !Managers.ConfigProvider.Get("recaptcha_flag", true)))
        {
            onTokenReceived("");
            return;
        }

        requestedTokens[action] = onTokenReceived;
        Request(handler, action).Detach("The check for bots could not begin");
    }

    private async Task Request(IRecaptchaTokenHandler handler, string action)
    {
        await (initialization ??= Initialize(handler));
        handler.RequestTokenForAction(action);
    }

    private Task Initialize(IRecaptchaTokenHandler handler)
    {
        ExternalBridge.Instance.RegisterHandler("TokenReceived", OnTokenReceived);
        return handler.Initialize();
    }

    private void OnTokenReceived(string json)
    {
        if (JsonConvert.DeserializeObject<RecaptchaJsonData>(json) is { ActionName: { } action } data && requestedTokens.Remove(action, out var receiver))
            receiver(data.Token ?? "");
    }
}
