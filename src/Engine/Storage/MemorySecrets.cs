namespace Engine.Storage;

/// <summary>Keeps secrets only until the program ends, for tests and for machines without a password safe.</summary>
public sealed class MemorySecrets : ISecretStore
{
    private readonly Dictionary<string, string> secrets = [];

    public Task<string?> Get(string key) => Task.FromResult(secrets.GetValueOrDefault(key));

    public Task Set(string key, string secret)
    {
        secrets[key] = secret;
        return Task.CompletedTask;
    }

    public Task Delete(string key)
    {
        secrets.Remove(key);
        return Task.CompletedTask;
    }
}
