using System.Runtime.InteropServices;

namespace Engine.Desktop;

public static unsafe class GraphicsCard
{
    private const uint RendererName = 0x1F01;

    /// <summary>Names of OpenGL drivers that draw with the processor. Without them, the processor draws faster.</summary>
    private static readonly string[] Software = ["llvmpipe", "softpipe", "SwiftShader", "Software", "GDI Generic", "Microsoft Basic Render"];

    /// <summary>Whether a graphics card does the work of the current OpenGL context.</summary>
    /// <param name="addressOf">Returns the address of an OpenGL function.</param>
    /// <param name="renderer">The name of the driver that draws.</param>
    public static bool IsBehindOpenGL(Func<string, nint> addressOf, out string renderer)
    {
        var getString = (delegate* unmanaged<uint, nint>)addressOf("glGetString");
        var name = renderer = getString is null ? "" : Marshal.PtrToStringUTF8(getString(RendererName)) ?? "";
        return !Software.Any(software => name.Contains(software, StringComparison.OrdinalIgnoreCase));
    }
}
