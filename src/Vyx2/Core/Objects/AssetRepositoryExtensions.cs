using Zephra.Assets;

namespace Vyx2.Core;

public static class AssetRepositoryExtensions
{
    /// <summary>Tells which build of its content a repository has, and finds that out first where nobody has asked yet.</summary>
    public static async Task<string> GetBuildIdAsync(this AssetRepository repository, CancellationToken token)
    {
        if (repository.BuildId.Length == 0)
            await repository.InitializeAsync(token);
        return repository.BuildId;
    }
}
