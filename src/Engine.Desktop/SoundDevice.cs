using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Audio;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>
/// Plays the mixed sound on the machine's default loudspeaker. If there is none, the program is silent. The loudspeaker is given back while nothing sounds,
/// because many computers do not fall asleep as long as a program uses it, even for silence.
/// </summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private const long MillisecondsBetweenTries = 5_000;

    private readonly AudioMixer mixer;
    private GCHandle self;
    private SDL_AudioStream* stream;
    private float[] buffer = new float[4096];
    private long lastSound = Environment.TickCount64;
    private long nextTry;

    public SoundDevice(AudioMixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) || !TryOpen())
            Log.Warning($"There is no sound device, the program stays silent: {SDL_GetError()}");
    }

    /// <summary>Milliseconds of silence before the loudspeaker is given back. To take it again costs a moment, in which a click is not heard.</summary>
    public long LongestSilence { get; init; } = 60_000;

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

    /// <summary>Gives the loudspeaker back after some silence, and takes it again for the next sound. Has to be called in each frame.</summary>
    public void RestWhileSilent()
    {
        var now = Environment.TickCount64;
        if (mixer.IsAudible)
        {
            lastSound = now;
            if (stream is null && now >= nextTry)
            {
                nextTry = now + MillisecondsBetweenTries;
                TryOpen();
            }
        }
        else if (stream is not null && now - lastSound >= LongestSilence)
        {
            Close();
        }
    }

    public void Dispose()
    {
        Close();
        self.Free();
    }

    private void Close()
    {
        mixer.HasDevice = false;
        SDL_DestroyAudioStream(stream);
        stream = null;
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
