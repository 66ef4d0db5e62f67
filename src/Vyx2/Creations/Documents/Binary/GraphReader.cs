/*
 * Turns decoded records into objects, from the root down. Read checks the size, decodes the stream
 * and starts the recursion: ReadAny unwraps a value, BuildOnce handles shared and nested objects,
 * and the Build methods create objects, lists, dictionaries and arrays, whose contents go through
 * Read again. A reader serves one document, since its budget, depth and table of built objects
 * cover a single graph. Versioning runs last, when the graph is complete. A problem surfaces as an
 * exception, which ends the whole read.
 */
using System.Collections;
using System.Formats.Nrbf;
using System.Runtime.Serialization;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>
/// Builds a document from the records of a stream, which may come from anybody. It only reads the members that <see cref="DocumentClasses"/> lists,
/// and refuses a stream that claims to contain more than its length allows.
/// </summary>
internal sealed class GraphReader(long allowance)
{
    /// <summary>
    /// Checked before decoding. A document of exactly 8,388,608 bytes is still accepted.
    /// </summary>
    private const int MaxStreamLength = 8 * 1024 * 1024;
    /// <summary>
    /// Counts objects that are being built inside each other: the 32nd level is accepted, the 33rd
    /// throws.
    /// </summary>
    private const int MaxDepth = 32;

    /// <summary>
    /// The cost covers an object and everything below it. An object is entered only when it is
    /// finished.
    /// </summary>
    private readonly Dictionary<SerializationRecordId, (object Value, long Cost)> built = [];
    /// <summary>
    /// Filled as objects are finished, so models inside another model come before it.
    /// </summary>
    private readonly List<SerializableModel> models = [];
    private long spent;
    private int depth;

    public static T Read<T>(byte[] bytes)
    {
        if (bytes.Length > MaxStreamLength)
            throw new SerializationException($"A document of {bytes.Length} bytes is too large.");

        // Each byte of the stream pays for one unit: an array item or a character of JSON. A
        // stream of 1,000 bytes may thus claim 1,000 of them in total, counted again for each
        // reference.
        var reader = new GraphReader(bytes.Length);
        var root = (T)reader.Read(DocumentStream.Decode(bytes, out _), typeof(T))!;
        // Waits until all members are set, so that no model is converted while parts of the graph
        // are missing. A shared model is in the list once, and is converted once.
        reader.models.ForEach(model => model.ManageVersioning(model.Version));
        return root;
    }

    /// <summary>
    /// Null fits reference types only. Numbers are not converted: a long does not fit an int.
    /// </summary>
    private static bool Fits(object? value, Type type) => value is null ? !type.IsValueType : type.IsInstanceOfType(value);

    private static bool IsGeneric(ClassRecord record, string name) =>
        record.TypeName.IsConstructedGenericType && record.TypeName.GetGenericTypeDefinition().FullName == name;

    private static bool IsGeneric(Type type, Type definition) => type.IsGenericType && type.GetGenericTypeDefinition() == definition;

    private static bool IsCollection(object? raw) => raw is ArrayRecord or ClassRecord { TypeName.IsConstructedGenericType: true };

    private static bool IsCollection(Type type) => type.IsArray || type.IsGenericType;

    private static SerializationException Misfit(Type type) => new($"A value is no {type.Name}.");

    private T Read<T>(ClassRecord record, string member) => (T)Read(record.GetRawValue(member), typeof(T))!;

    /// <summary>
    /// The strict way to read: a value of the wrong type throws. BuildStored calls ReadAny directly
    /// where a misfit may be ignored.
    /// </summary>
    private object? Read(object? raw, Type type)
    {
        var value = ReadAny(raw, type);
        return Fits(value, type) ? value : throw Misfit(type);
    }

    /// <param name="type">
    /// Determines the types of a collection's items, and an enumeration, which every program calls by a name of its own. The class of any other object is
    /// determined by its record.
    /// </param>
    private object? ReadAny(object? raw, Type type) => raw switch
    {
        PrimitiveTypeRecord primitive => ReadAny(primitive.Value, type),
        SerializationRecord record => BuildOnce(record, type),
        float number => StoredValue.Finite(number),
        double number => double.IsFinite(number) ? number : 0d,
        _ => raw,
    };

    /// <summary>Builds each object once, but counts its cost for each reference, because code that walks the document meets it each time.</summary>
    private object BuildOnce(SerializationRecord record, Type type)
    {
        // A list over an array of 100 numbers costs 100, and 300 if three members refer to it. The
        // type is not compared here; the caller's check of the result does that.
        if (built.TryGetValue(record.Id, out var known))
        {
            Spend(known.Cost);
            return known.Value;
        }

        // An object that contains itself is not yet in the table when it is met again, so it is
        // entered anew until the limit stops it. Without the limit, the recursion would overflow
        // the stack.
        if (++depth > MaxDepth)
            throw new SerializationException("The document holds itself, or is nested too deeply.");

        // The difference after building is the cost of this object with all it contains.
        var before = spent;
        var value = record is ClassRecord members ? BuildObject(members, type) : BuildArray((ArrayRecord)record, type);
        built[record.Id] = (value, spent - before);
        depth--;
        return value;
    }

    private object BuildObject(ClassRecord record, Type type)
    {
        // Generic collections and enumerations are recognized before the lookup by name, since
        // their target type comes from the member and not from the record.
        if (IsGeneric(record, StreamType.List))
            return BuildList(record, type);
        if (IsGeneric(record, StreamType.Dictionary))
            return BuildDictionary(record, type);

        // Only int values are accepted. Enum.ToObject does not check that the number has a name in
        // the enumeration.
        if (type.IsEnum && record.HasMember("value__"))
            return Enum.ToObject(type, Read<int>(record, "value__"));

        var name = record.TypeName.FullName;
        if (DocumentClasses.Find(name) is { } stored)
            return BuildStored(record, stored);

        return StoredValue.Find(name) is { } value
            ? value.Join([.. value.Members.Select(member => Read<float>(record, member))])
            : throw new SerializationException($"Documents hold no {name}.");
    }

    private object BuildStored(ClassRecord record, StoredClass stored)
    {
        var owner = stored.Create();
        // Members that the stream lacks keep the value they got from Create, and members of the
        // stream that are not listed are ignored.
        foreach (var member in stored.Members.Where(member => record.HasMember(member.Name)))
        {
            var raw = record.GetRawValue(member.Name);
            // The member expects the name of a class as text. An object in its place is skipped
            // instead of failing the read.
            if (member.NamesClass && raw is ClassRecord)
                continue;

            // With Defaults, a null or misfitting value leaves the default in place. Collections
            // are compared first, because building one for a member that takes none would throw:
            // an array given for an int is skipped here.
            if (stored.Defaults is null)
                member.Set(owner, Read(raw, member.Type));
            else if (IsCollection(raw) == IsCollection(member.Type) && ReadAny(raw, member.Type) is { } value && Fits(value, member.Type))
                member.Set(owner, value);
        }

        // Many items can refer to one long text that the stream holds once, so each item pays for
        // its full length.
        if (owner is SerializedItem item)
            Spend(item.Json?.Length ?? 0);
        if (owner is SerializableModel model)
            models.Add(model);
        return owner;
    }

    private IList BuildList(ClassRecord record, Type type)
    {
        if (!IsGeneric(type, typeof(List<>)) && !IsGeneric(type, typeof(IReadOnlyList<>)))
            throw Misfit(type);

        // The array may be longer than the list, as spare capacity is stored too: with 4 items and
        // a _size of 3, the last one is ignored. The whole array is charged nevertheless.
        var items = Take(record.GetArrayRecord("_items"), type.GenericTypeArguments[0]);
        var size = Read<int>(record, "_size");
        if (size < 0 || size > items.Length)
            throw new SerializationException("A list is longer than its items.");

        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(type.GenericTypeArguments))!;
        for (var i = 0; i < size; i++)
            list.Add(Read(items.GetValue(i), type.GenericTypeArguments[0]));
        return list;
    }

    private IDictionary BuildDictionary(ClassRecord record, Type type)
    {
        if (!IsGeneric(type, typeof(Dictionary<,>)))
            throw Misfit(type);

        // A whole number is its own hash code, so an attacker could choose keys that all collide. The comparer prevents that.
        var dictionary = (IDictionary)(type.GenericTypeArguments[0] == typeof(int) ? Activator.CreateInstance(type, ScatteredKeys.Instance) : Activator.CreateInstance(type))!;
        // An empty dictionary is stored without this member, as GraphWriter does too.
        if (!record.HasMember("KeyValuePairs"))
            return dictionary;

        foreach (var item in Take(record.GetArrayRecord("KeyValuePairs"), type))
        {
            if (item is not ClassRecord pair || !IsGeneric(pair, StreamType.Pair))
                throw Misfit(type);
            // Add throws on a null or repeated key, which fails the read.
            dictionary.Add(Read(pair.GetRawValue("key"), type.GenericTypeArguments[0])!, Read(pair.GetRawValue("value"), type.GenericTypeArguments[1]));
        }

        return dictionary;
    }

    private Array BuildArray(ArrayRecord record, Type type)
    {
        // A read-only list may be stored as an array, and then becomes one. Other types without an
        // element type, such as List, are refused.
        var itemType = IsGeneric(type, typeof(IReadOnlyList<>)) ? type.GenericTypeArguments[0] : type.GetElementType() ?? throw Misfit(type);
        var items = Take(record, itemType);
        var array = Array.CreateInstance(itemType, items.Length);
        for (var i = 0; i < items.Length; i++)
            array.SetValue(Read(items.GetValue(i), itemType), i);
        return array;
    }

    /// <summary>Reads an array's items. The length is checked before allocating, since a run of nulls takes five bytes at any length.</summary>
    private Array Take(ArrayRecord? record, Type itemType)
    {
        if (record is not { Rank: 1 })
            throw Misfit(typeof(Array));

        Spend(record.Lengths[0]);
        // Arrays of objects come back as records, which the callers build one by one through Read.
        return record switch
        {
            SZArrayRecord<int> numbers => numbers.GetArray(),
            SZArrayRecord<float> numbers => numbers.GetArray(),
            SZArrayRecord<string> texts => texts.GetArray(),
            SZArrayRecord<SerializationRecord> objects => objects.GetArray(),
            _ => record.GetArray(itemType.MakeArrayType()),
        };
    }

    private void Spend(long cost)
    {
        // A total equal to the allowance is still accepted.
        spent += cost;
        if (spent > allowance)
            throw new SerializationException("The document claims to hold more than its bytes can.");
    }

    private sealed class ScatteredKeys : IEqualityComparer<int>
    {
        public static readonly ScatteredKeys Instance = new();

        public bool Equals(int x, int y) => x == y;

        /// <summary>
        /// HashCode.Combine mixes in a random seed for each process, so colliding keys cannot be
        /// worked out in advance. The dictionary keeps this comparer after the read.
        /// </summary>
        public int GetHashCode(int key) => HashCode.Combine(key);
    }
}
