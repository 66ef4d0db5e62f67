/*
 * Registers the backend services and then initialises them. A false result becomes an exception,
 * because SetupProcess recognises a failure only by one.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Startup;

public sealed class ProcessServicesSetup() : SetupProcess(nameof(ProcessServicesSetup))
{
    protected override async Task Run()
    {
        SetupServicesStep.RegisterServices();
        if (!await Services.Instance.InitializeServicesAsync(CancellationToken.None))
            throw new ServiceException("The backend does not tell what its services need");
    }
}
