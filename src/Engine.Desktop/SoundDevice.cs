using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Audio;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Plays what the mixer gives through the machine's usual loudspeaker.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private readonly AudioMixer mixer;
    private GCHandle self;
    private SDL_AudioStream* stream;
    private float[] buffer = new float[4096];

    private SoundDevice(AudioMixer mixer) => this.mixer = mixer;

    /// <summary>None where there is nothing to hear with; the program then runs silently.</summary>
    public static SoundDevice? TryOpen(AudioMixer mixer)
    {
        var device = new SoundDevice(mixer);
        if (device.Start())
            return device;

        Log.Warning($"There is no sound device, the program stays silent: {SDL_GetError()}");
        device.Dispose();
        return null;
    }

    public void Dispose()
    {
        mixer.HasDevice = false;
        if (stream is not null)
            SDL_DestroyAudioStream(stream);
        stream = null;
        if (self.IsAllocated)
            self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(IntPtr self, SDL_AudioStream* stream, int wanted, int total) =>
        ((SoundDevice)GCHandle.FromIntPtr(self).Target!).Fill(wanted);

    private bool Start()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return false;

        self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioClip.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (stream is null)
            return false;

        mixer.HasDevice = true;
        return SDL_ResumeAudioStreamDevice(stream);
    }

    private void Fill(int bytes)
    {
        const int bytesInAMoment = 2 * sizeof(float);
        var length = (bytes + bytesInAMoment - 1) / bytesInAMoment * 2;
        if (buffer.Length < length)
            buffer = new float[length];

        mixer.Mix(buffer.AsSpan(0, length));
        fixed (float* samples = buffer)
            SDL_PutAudioStreamData(stream, (IntPtr)samples, length * sizeof(float));
    }
}
