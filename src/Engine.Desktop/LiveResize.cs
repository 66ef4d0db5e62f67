using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Keeps the program running while the player resizes the window. Some systems block the event loop during that time.</summary>
internal sealed unsafe class LiveResize : IDisposable
{
    private readonly Action step;
    private GCHandle self;

    public LiveResize(Action step)
    {
        this.step = step;
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(self));
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(self));
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(IntPtr self, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 != 0)
            ((LiveResize)GCHandle.FromIntPtr(self).Target!).step();
        return true;
    }
}
