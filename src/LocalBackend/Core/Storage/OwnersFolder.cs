using System.Runtime.Versioning;
using System.Security.AccessControl;
using System.Security.Principal;

namespace LocalBackend.Core;

/// <summary>Makes folders that no other account of the computer can open. One that exists already stays as it is.</summary>
internal static class OwnersFolder
{
    public static string Create(string path)
    {
        if (OperatingSystem.IsWindows())
            CreateOnWindows(path);
        else
            Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        return Path.GetFullPath(path);
    }

    /// <summary>Without rules of its own, a folder has those of the one above, and what lies directly on a disk is open to all accounts.</summary>
    [SupportedOSPlatform("windows")]
    private static void CreateOnWindows(string path)
    {
        var rules = new DirectorySecurity();
        rules.SetAccessRuleProtection(isProtected: true, preserveInheritance: false);
        using var owner = WindowsIdentity.GetCurrent();
        foreach (var account in new[] { owner.User!, new(WellKnownSidType.LocalSystemSid, null), new(WellKnownSidType.BuiltinAdministratorsSid, null) })
        {
            rules.AddAccessRule(new FileSystemAccessRule(
                account, FileSystemRights.FullControl, InheritanceFlags.ContainerInherit | InheritanceFlags.ObjectInherit, PropagationFlags.None, AccessControlType.Allow));
        }

        new DirectoryInfo(path).Create(rules);
    }
}
