/*
 * Turns the bytes of a RIFF file into an AudioClip at AudioClip.Rate. Read looks up the format
 * chunk and checks it, Samples converts the data chunk to floats by kind and size, and Resample
 * then fits them to the clip's rate. Channels stay interleaved throughout. Unusable formats raise
 * InvalidDataException, which AudioClip.Decode rethrows with the sound's name.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine.Audio;

/// <summary>Reads uncompressed WAV files of any usual sample size and rate.</summary>
internal static class WaveFile
{
    private const int WholeNumbers = 1;
    private const int FloatingPoint = 3;
    private const int Extended = 0xFFFE;

    public static AudioClip Read(ReadOnlySpan<byte> file, string name)
    {
        var format = Chunk(file, "fmt "u8);
        // A chunk that was not found arrives here as an empty span, so this check covers that too.
        if (format.Length < 16)
            throw new InvalidDataException("the format is missing");

        var kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        // The extended format keeps the real kind in the two bytes at offset 24, hence the minimum
        // of 26.
        if (kind == Extended && format.Length >= 26)
            kind = BinaryPrimitives.ReadUInt16LittleEndian(format[24..]);
        var channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var bits = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]);
        // Refusing 0 channels here also keeps Resample from dividing by zero.
        if (channels is 0 or > 8 || rate is < 1000 or > 400_000)
            throw new InvalidDataException($"{channels} channels at {rate} samples a second are not possible");

        var samples = Samples(Chunk(file, "data"u8), kind, bits);
        return new AudioClip(Resample(samples, channels, rate), channels, name);
    }

    private static ReadOnlySpan<byte> Chunk(ReadOnlySpan<byte> file, ReadOnlySpan<byte> id)
    {
        // The chunks follow the 12-byte file header, each with a 4-byte id and a 4-byte length.
        for (var at = 12; at + 8 <= file.Length;)
        {
            var length = BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]);
            var content = file[(at + 8)..];
            // In a file that was cut short or written as a stream, the last chunk is shorter than its header says.
            var present = (int)Math.Min(length, (uint)content.Length);
            if (file.Slice(at, 4).SequenceEqual(id))
                return content[..present];
            // Chunks start at even offsets: one with 5 bytes of content takes 8 + 5 + 1 = 14.
            at += 8 + present + (present & 1);
        }

        return default;
    }

    private static float[] Samples(ReadOnlySpan<byte> data, int kind, int bits)
    {
        // An incomplete last sample is dropped, so 5 bytes at 16 bits give 2 samples. Max prevents
        // a division by zero below 8 bits, which the default case then rejects.
        var samples = new float[data.Length / Math.Max(1, bits / 8)];
        switch (kind, bits)
        {
            case (WholeNumbers, 8):
                for (var i = 0; i < samples.Length; i++)
                    samples[i] = (data[i] - 128) / 128f;
                break;
            case (WholeNumbers, 16):
                for (var i = 0; i < samples.Length; i++)
                    samples[i] = BinaryPrimitives.ReadInt16LittleEndian(data[(i * 2)..]) / 32768f;
                break;
            case (WholeNumbers, 24):
                // The three bytes fill the upper part of an int, so that the highest one brings
                // the sign; hence the divisor for 32 bits.
                for (var i = 0; i < samples.Length; i++)
                    samples[i] = ((data[i * 3] << 8) | (data[i * 3 + 1] << 16) | (data[i * 3 + 2] << 24)) / 2147483648f;
                break;
            case (WholeNumbers, 32):
                for (var i = 0; i < samples.Length; i++)
                    samples[i] = BinaryPrimitives.ReadInt32LittleEndian(data[(i * 4)..]) / 2147483648f;
                break;
            case (FloatingPoint, 32):
                MemoryMarshal.Cast<byte, float>(data)[..samples.Length].CopyTo(samples);
                break;
            default:
                throw new InvalidDataException($"the format {kind} with {bits} bits is not supported");
        }

        return samples;
    }

    private static float[] Resample(float[] samples, int channels, int rate)
    {
        var frames = samples.Length / channels;
        if (rate == AudioClip.Rate || frames == 0)
            return samples;

        var step = (double)rate / AudioClip.Rate;
        // At 24000 samples a second, step is 0.5 and 100 frames become 200.
        var result = new float[(int)(frames / step) * channels];
        for (var frame = 0; frame < result.Length / channels; frame++)
        {
            var at = frame * step;
            var before = (int)at;
            // The last frame has no successor and is blended with itself.
            var after = Math.Min(before + 1, frames - 1);
            var share = (float)(at - before);
            for (var channel = 0; channel < channels; channel++)
                result[frame * channels + channel] = float.Lerp(samples[before * channels + channel], samples[after * channels + channel], share);
        }

        return result;
    }
}
