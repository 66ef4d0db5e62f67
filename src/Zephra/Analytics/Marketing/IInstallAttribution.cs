namespace Zephra.Analytics;

/// <summary>An outside service that knows which advertisement brought a player. This machine has none; some phones have.</summary>
public interface IInstallAttribution
{
    void Start();

    void SetCustomerUserId(string profileId);

    void SendEvent(string name, IReadOnlyDictionary<string, string> parameters);
}
