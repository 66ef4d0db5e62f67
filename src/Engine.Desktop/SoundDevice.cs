using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Audio;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Plays the mixed sound on the machine's default loudspeaker. If there is none, the program is silent.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private readonly AudioMixer mixer;
    private GCHandle self;
    private SDL_AudioStream* stream;
    private float[] buffer = new float[4096];

    public SoundDevice(AudioMixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) || !TryOpen())
            Log.Warning($"There is no sound device, the program stays silent: {SDL_GetError()}");
    }

    /// <summary>Starts playing, unless that has already happened. Also called when a loudspeaker is plugged in later.</summary>
    public bool TryOpen()
    {
        if (stream is not null)
            return true;

        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioClip.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        mixer.HasDevice = stream is not null;
        return mixer.HasDevice && SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        mixer.HasDevice = false;
        if (stream is not null)
            SDL_DestroyAudioStream(stream);
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(IntPtr self, SDL_AudioStream* stream, int wanted, int total) =>
        ((SoundDevice)GCHandle.FromIntPtr(self).Target!).Fill(wanted);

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
