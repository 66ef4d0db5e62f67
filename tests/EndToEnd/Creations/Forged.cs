/*
 * Builds object graphs by hand and writes them in the .NET binary serialization format, so tests
 * can feed a reader members that are missing, null or contradictory. Document, List and Map nest
 * Forged objects in the shapes of the model and the collections; ToBytes walks the graph from the
 * root and numbers objects as it meets them.
 */
namespace EndToEnd.Creations;

/// <summary>An object of a stream that is written by hand, with members that our writer would never give it.</summary>
internal sealed record Forged(string Class, params (string Name, object? Value)[] Members)
{
    public static Forged Document(params object?[] elements) => new("UGC.Model.UGCModel", ("Elements", List(elements)));

    /// <summary>
    /// Passing size lets the list claim another length than its array has. Without it, items must
    /// be an object array, or the cast throws.
    /// </summary>
    public static Forged List(object items, int? size = null) =>
        new("System.Collections.Generic.List`1[[System.Object, mscorlib]]", ("_items", items), ("_size", size ?? ((object?[])items).Length));

    public static Forged Map(params (object Key, object? Value)[] pairs) => new(
        "System.Collections.Generic.Dictionary`2[[System.Object, mscorlib],[System.Object, mscorlib]]",
        ("KeyValuePairs", pairs.Select(object (pair) => new Forged(
            "System.Collections.Generic.KeyValuePair`2[[System.Object, mscorlib],[System.Object, mscorlib]]", ("key", pair.Key), ("value", pair.Value))).ToArray()));

    public byte[] ToBytes()
    {
        var bytes = new MemoryStream();
        var writer = new BinaryWriter(bytes);
        // Compares by reference because records are equal by value, and two lookalikes need
        // separate ids.
        var ids = new Dictionary<object, int>(ReferenceEqualityComparer.Instance);
        // The header names object 1 as the root, so this object has to be the first one written.
        Record(0, 1, -1, 1, 0);
        Write(this);
        Record(11);
        return bytes.ToArray();

        void Record(byte kind, params int[] numbers)
        {
            writer.Write(kind);
            Array.ForEach(numbers, writer.Write);
        }

        void Write(object? value)
        {
            switch (value)
            {
                case null:
                    Record(10);
                    break;
                case int or float:
                    writer.Write([8, (byte)(value is int ? 8 : 11), .. value is int whole ? BitConverter.GetBytes(whole) : BitConverter.GetBytes((float)value)]);
                    break;
                // The guard also registers: a new object gets the next id and falls through to the
                // cases below, which look it up. A known one becomes a reference, so this case
                // must precede theirs.
                case not null when !ids.TryAdd(value, ids.Count + 1):
                    Record(9, ids[value]);
                    break;
                case string text:
                    Record(6, ids[value]);
                    writer.Write(text);
                    break;
                // One record stands for the whole run of nulls, so the array takes 14 bytes for
                // any Count.
                case Nulls nulls:
                    Record(16, ids[value], nulls.Count);
                    Record(14, nulls.Count);
                    break;
                case object?[] items:
                    Record(16, ids[value], items.Length);
                    Array.ForEach(items, Write);
                    break;
                case Forged forged:
                    Record(4, ids[value]);
                    writer.Write(forged.Class);
                    writer.Write(forged.Members.Length);
                    Array.ForEach(forged.Members, member => writer.Write(member.Name));
                    // Each member is declared as a plain object, which is why numbers carry their
                    // own type code.
                    Array.ForEach(forged.Members, _ => writer.Write((byte)2));
                    Array.ForEach(forged.Members, member => Write(member.Value));
                    break;
            }
        }
    }

    /// <summary>An array that takes a few bytes, however long it says that it is.</summary>
    public sealed record Nulls(int Count);
}
