namespace Zephra.Net;

/// <summary>The program's own sign-in to the remote-configuration service; it does not depend on the player's account.</summary>
public sealed class EngineServices
{
    private static readonly StaticState<EngineServices> Current = new(() => new EngineServices());

    private string? environmentName;

    public static EngineServices Instance => Current.Value;

    public bool IsSignedIn => Token is not null;

    internal string? Token { get; private set; }

    public void Initialize(string environmentName) => this.environmentName = environmentName;

    /// <summary>Throws if the service does not answer or does not know the environment.</summary>
    public async Task SignInAnonymously(CancellationToken ct = default)
    {
        if (environmentName is null)
            throw new InvalidOperationException("The services have no environment yet.");

        Token = await new SignInAnonymouslyRequest(environmentName).TrySend(ct)
            ?? throw new ServiceException("The remote-configuration service let nobody in");
    }
}
