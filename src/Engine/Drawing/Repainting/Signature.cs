using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A hash of everything that a part of the picture depends on. While it stays the same, so does the part.</summary>
internal struct Signature
{
    private const ulong Spread = 0x9E3779B97F4A7C15;

    private ulong value;

    public readonly ulong Value => value;

    /// <summary>Adds the bytes of a value as they are in memory, so its type must have no gaps between its fields.</summary>
    public void Add<T>(in T cause)
        where T : unmanaged =>
        Add(new ReadOnlySpan<T>(in cause));

    public void Add<T>(ReadOnlySpan<T> causes)
        where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(causes);
        foreach (var word in MemoryMarshal.Cast<byte, ulong>(bytes))
            Mix(word);
        foreach (var rest in bytes[(bytes.Length & ~7)..])
            Mix(rest);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Mix(ulong word)
    {
        value = (value ^ word) * Spread;
        value ^= value >> 32;
    }
}
