using System.Security.Cryptography;
using System.Text;

namespace Zephra.Account;

internal static class ThisMachine
{
    /// <summary>Tells this machine from others. Computers that were set up from the same image have the same id, but different names.</summary>
    public static string Id
    {
        get
        {
            var device = ServiceLocator.GetInstance<IDeviceInfo>();
            return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{device.UserDeviceId} {device.Hostname}")));
        }
    }
}
