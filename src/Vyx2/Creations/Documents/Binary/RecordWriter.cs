/*
 * Puts out the single records of the stream and remembers what it has already described.
 * GraphWriter calls WriteHeader first, then BeginObject or BeginArray, each followed by exactly
 * the announced values, and ends with a closing record. Libraries and classes are described at
 * their first use and later referred to by id. All ids come from one counter, so objects, strings
 * and libraries never share one.
 */
using System.Formats.Nrbf;

namespace Vyx2.Creations;

/// <summary>Writes the records of a binary object graph, and assigns the ids by which they refer to each other.</summary>
internal sealed class RecordWriter(Stream stream) : BinaryWriter(stream)
{
    private const byte SingleArray = 0;
    private const byte JaggedArray = 1;

    private readonly Dictionary<string, int> libraries = [];
    /// <summary>
    /// Maps a description to the id of the first object that was written with it.
    /// </summary>
    private readonly Dictionary<string, int> describedClasses = [];
    private int lastId;

    /// <summary>
    /// The first id is 1.
    /// </summary>
    public int NextId() => ++lastId;

    public void WriteHeader(int rootId) => WriteRecord(SerializationRecordType.SerializedStreamHeader, rootId, -1, 1, 0);

    /// <summary>
    /// BinaryWriter writes each number as four bytes, lowest first, so a record with one number
    /// takes five bytes.
    /// </summary>
    public void WriteRecord(SerializationRecordType kind, params ReadOnlySpan<int> numbers)
    {
        Write((byte)kind);
        foreach (var number in numbers)
            Write(number);
    }

    /// <summary>Begins an object: describes its class, or refers to an earlier object with the same members. The values must follow.</summary>
    public void BeginObject(int id, StreamType type, (string Name, StreamType Type)[] members)
    {
        // Includes the names and types of the members, so an object that lacks an optional member
        // gets a description of its own instead of borrowing one that does not match its values.
        var description = $"{type.Name} {string.Join(' ', members.Select(member => $"{member.Name}:{member.Type.Name}"))}";
        if (!describedClasses.TryAdd(description, id))
        {
            WriteRecord(SerializationRecordType.ClassWithId, id, describedClasses[description]);
            return;
        }

        // Libraries are records themselves, so they must be written before the class record
        // begins. WriteDetails then finds their ids.
        Introduce(type.Library);
        Array.ForEach(members, member => Introduce(member.Type.Library));
        WriteRecord(type.Library is null ? SerializationRecordType.SystemClassWithMembersAndTypes : SerializationRecordType.ClassWithMembersAndTypes, id);
        Write(type.Name);
        Write(members.Length);
        Array.ForEach(members, member => Write(member.Name));
        // The parts are grouped, not interleaved: for members A and B come both names, then both
        // kinds, then both details.
        Array.ForEach(members, member => Write((byte)member.Type.Kind));
        Array.ForEach(members, member => WriteDetails(member.Type));
        // Must agree with the kind of record chosen above, as only a class with a library ends
        // with its id.
        if (type.Library is not null)
            Write(libraries[type.Library]);
    }

    /// <summary>
    /// The caller must follow with items for the whole length, where a run of nulls counts as that
    /// many.
    /// </summary>
    public void BeginArray(int id, StreamType item, int length)
    {
        switch (item.Kind)
        {
            case StreamType.Kinds.Primitive:
                WriteRecord(SerializationRecordType.ArraySinglePrimitive, id, length);
                Write(item.Primitive);
                break;
            case StreamType.Kinds.String:
                WriteRecord(SerializationRecordType.ArraySingleString, id, length);
                break;
            default:
                Introduce(item.Library);
                WriteRecord(SerializationRecordType.BinaryArray, id);
                // An item type that is itself an array makes this an array of arrays, which needs
                // another marker.
                Write(item.Name.EndsWith("[]", StringComparison.Ordinal) ? JaggedArray : SingleArray);
                Write(1);
                Write(length);
                Write((byte)item.Kind);
                WriteDetails(item);
                break;
        }
    }

    /// <summary>
    /// Zero writes nothing, so callers need not check. One null takes 1 byte, 2 to 255 take 2
    /// bytes, and 256 or more take 5, because the short form holds its count in a single byte.
    /// </summary>
    public void WriteNulls(int count)
    {
        if (count > byte.MaxValue)
        {
            WriteRecord(SerializationRecordType.ObjectNullMultiple, count);
        }
        else if (count > 1)
        {
            WriteRecord(SerializationRecordType.ObjectNullMultiple256);
            Write((byte)count);
        }
        else if (count == 1)
        {
            WriteRecord(SerializationRecordType.ObjectNull);
        }
    }

    /// <summary>
    /// Takes bool, int, long, float and double. The cast is an unboxing, so another type throws
    /// instead of being converted.
    /// </summary>
    public void WritePrimitive(object value)
    {
        switch (value)
        {
            case bool flag: Write(flag); break;
            case int number: Write(number); break;
            case long number: Write(number); break;
            case float number: Write(number); break;
            default: Write((double)value); break;
        }
    }

    /// <summary>
    /// Does nothing for null or a known library, so it may be called for each member.
    /// </summary>
    private void Introduce(string? library)
    {
        if (library is null || libraries.ContainsKey(library))
            return;

        WriteRecord(SerializationRecordType.BinaryLibrary, libraries[library] = NextId());
        Write(library);
    }

    /// <summary>
    /// What follows depends on the kind: a code for a primitive, a name for a class, then the id of
    /// its library, if any. Introduce must have run for that library, or the lookup throws.
    /// </summary>
    private void WriteDetails(StreamType type)
    {
        if (type.Primitive != 0)
            Write(type.Primitive);
        if (type.Kind is StreamType.Kinds.SystemClass or StreamType.Kinds.Class)
            Write(type.Name);
        if (type.Library is not null)
            Write(libraries[type.Library]);
    }
}
