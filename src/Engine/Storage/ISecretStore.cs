namespace Engine.Storage;

/// <summary>Stores passwords and tokens in the machine's own password safe. Calls may take long, because the player may have to unlock it.</summary>
public interface ISecretStore
{
    Task<string?> Get(string key);

    /// <summary>
    /// All secrets stored under a key, the newest first. There may be several if the safe was
    /// locked for a while and another place was used.
    /// </summary>
    async Task<IReadOnlyList<string>> GetAll(string key) => await Get(key) is { } secret ? [secret] : [];

    Task Set(string key, string secret);

    Task Delete(string key);
}
