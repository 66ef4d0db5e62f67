using System.Reflection.PortableExecutable;
using Engine;

namespace Benchmarks;

/// <summary>Whether the build has compiled the game to native code. Without that, starts and first openings take up to twice the time.</summary>
internal static class NativeCode
{
    public static bool IsThere
    {
        get
        {
            using var file = new PEReader(File.OpenRead(typeof(Runtime).Assembly.Location));
            return file.PEHeaders.CorHeader!.ManagedNativeHeaderDirectory.Size > 0;
        }
    }
}
