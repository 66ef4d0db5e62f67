using Engine.Storage;

namespace Engine.Desktop.Secrets;

/// <summary>Stores secrets in the password safe of the operating system, or in a spare store if the safe fails.</summary>
public sealed class MachineSecrets : ISecretStore
{
    private readonly ISecretStore spare;
    private ISecretStore? safe;

    internal MachineSecrets(ISecretStore? safe, ISecretStore? spare = null) => (this.safe, this.spare) = (safe, spare ?? new MemorySecrets());

    /// <param name="program">The name under which the player finds the entries in the safe.</param>
    /// <param name="folder">The folder for encrypted files, if the system has no safe or can only encrypt.</param>
    public static MachineSecrets Open(string program, string folder)
    {
        if (OperatingSystem.IsWindows())
            return new MachineSecrets(new ProtectedFiles(folder));

        // A guest's password exists nowhere else, so it must outlast the program even on machines without a safe.
        var spare = new MachineSecrets(new SealedFiles(folder));
        return new MachineSecrets(OperatingSystem.IsMacOS() ? new Keychain(program) : OperatingSystem.IsLinux() ? new SecretService(program) : null, spare);
    }

    public async Task<string?> Get(string key) => await GetAll(key) is [var newest, ..] ? newest : null;

    public async Task<IReadOnlyList<string>> GetAll(string key)
    {
        // The spare store only gets secrets that the safe did not accept, so they are newer than those in the safe.
        var found = new List<string>(await spare.GetAll(key));
        await TrySafe(async store => found.AddRange(await store.GetAll(key)));
        return found;
    }

    public async Task Set(string key, string secret) =>
        await (await TrySafe(store => store.Set(key, secret)) ? spare.Delete(key) : spare.Set(key, secret));

    public async Task Delete(string key)
    {
        await spare.Delete(key);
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
                Log.Warning($"{store.GetType().Name} keeps no secrets on this machine: {e.Message}");

            // Asking a safe again would open its question again. Files may only have failed because the disk was full for a while.
            if (store is not SecretFiles)
                safe = null;
            return false;
        }
    }
}
