namespace Engine.Storage;

/// <summary>Passwords and tokens, kept by the machine's own safe. The player may be asked to open it, so every call takes its time.</summary>
public interface ISecretStore
{
    Task<string?> Get(string key);

    Task Set(string key, string secret);

    Task Delete(string key);
}
