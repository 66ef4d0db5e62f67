namespace Engine.Storage;

/// <summary>Passwords and tokens, kept by the machine's own safe. The player may be asked to open it, so every call takes its time.</summary>
public interface ISecretStore
{
    Task<string?> Get(string key);

    /// <summary>What is kept under this key in several places, because the safe was closed for a while; the newest comes first.</summary>
    async Task<IReadOnlyList<string>> GetAll(string key) => await Get(key) is { } secret ? [secret] : [];

    Task Set(string key, string secret);

    Task Delete(string key);
}
