namespace Zephra.Analytics;

/// <summary>An external service that knows which advertisement brought a player. Only some phones have one.</summary>
public interface IInstallAttribution
{
    void Start();

    void SetCustomerUserId(string profileId);

    void SendEvent(string name, IReadOnlyDictionary<string, string> parameters);
}
