namespace Engine.Desktop.Tests;

/// <summary>A test that is left out, with the reason, where no OpenGL exists.</summary>
public sealed class OpenGLFactAttribute : FactAttribute
{
    public OpenGLFactAttribute()
    {
        if (VirtualScreen.WhyThereIsNoOpenGL is { } reason)
            Skip = $"Needs OpenGL: {reason}";
    }
}
