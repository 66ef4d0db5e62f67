using Zephra.Assets;

namespace Vyx2.Core;

public static class AssetRepositoryExtensions
{
    /// <summary>Returns the id of the content's build in a repository. The repository is initialised first if it does not know the id yet.</summary>
    public static async Task<string> GetBuildIdAsync(this AssetRepository repository, CancellationToken token)
    {
        if (repository.BuildId.Length == 0)
            await repository.InitializeAsync(token);
        return repository.BuildId;
    }
}
