using Engine.Storage;

namespace Engine.Desktop.Secrets;

/// <summary>Uses the safe of the operating system, and forgets at the end of the program what the safe does not take.</summary>
public sealed class MachineSecrets : ISecretStore
{
    private readonly MemorySecrets memory = new();
    private ISecretStore? safe;

    internal MachineSecrets(ISecretStore? safe) => this.safe = safe;

    /// <param name="program">The name under which the player finds the entries in the safe.</param>
    /// <param name="folder">Holds the encrypted files where the system only encrypts.</param>
    public static MachineSecrets Open(string program, string folder)
    {
        if (OperatingSystem.IsWindows())
            return new MachineSecrets(new ProtectedFiles(folder));
        if (OperatingSystem.IsMacOS())
            return new MachineSecrets(new Keychain(program));

        return new MachineSecrets(OperatingSystem.IsLinux() ? new SecretService(program) : null);
    }

    public async Task<string?> Get(string key)
    {
        // What could not be put into the safe is newer than what it holds.
        if (await memory.Get(key) is { } kept)
            return kept;

        string? found = null;
        await TrySafe(async store => found = await store.Get(key));
        return found;
    }

    public async Task Set(string key, string secret)
    {
        if (!await TrySafe(store => store.Set(key, secret)))
            await memory.Set(key, secret);
    }

    public async Task Delete(string key)
    {
        await memory.Delete(key);
        await TrySafe(store => store.Delete(key));
    }

    private async Task<bool> TrySafe(Func<ISecretStore, Task> use)
    {
        if (safe is not { } store)
            return false;

        try
        {
            await use(store);
            return true;
        }
        catch (Exception e)
        {
            if (safe is not null)
                Log.Warning($"This machine keeps no secrets, logins last until the program ends: {e.Message}");
            safe = null;
            return false;
        }
    }
}
