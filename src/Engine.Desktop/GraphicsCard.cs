using System.Runtime.InteropServices;

namespace Engine.Desktop;

public static unsafe class GraphicsCard
{
    private const uint RendererName = 0x1F01;

    /// <summary>Drivers that have the processor draw. It does so faster without them.</summary>
    private static readonly string[] Software = ["llvmpipe", "softpipe", "SwiftShader", "Software", "GDI Generic", "Microsoft Basic Render"];

    /// <summary>Whether there is one behind the current OpenGL.</summary>
    /// <param name="addressOf">Finds a function of OpenGL.</param>
    /// <param name="renderer">What draws.</param>
    public static bool IsBehindOpenGL(Func<string, nint> addressOf, out string renderer)
    {
        var getString = (delegate* unmanaged<uint, nint>)addressOf("glGetString");
        var name = renderer = getString is null ? "" : Marshal.PtrToStringUTF8(getString(RendererName)) ?? "";
        return !Software.Any(software => name.Contains(software, StringComparison.OrdinalIgnoreCase));
    }
}
