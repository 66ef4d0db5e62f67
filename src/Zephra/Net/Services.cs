using Zephra.SignIn;

namespace Zephra.Net;

/// <summary>The clients of all backend services.</summary>
public sealed class Services : ExtendableAPI<IService>
{
    private static readonly StaticState<LoginService> Login = new(() => new LoginService());

    public static LoginService LoginService => Login.Value;
}
