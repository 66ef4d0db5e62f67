/*
 * Writes an object graph breadth first. Write opens the stream, and WriteGraph refers to the root
 * and then empties a queue of waiting objects and arrays. WriteObject and WriteArray put out a
 * description and then the values; WriteValue writes primitives, structs and new strings in place,
 * and passes the rest to Refer, which assigns an id and queues the value. MembersOf decides what
 * an object consists of. RecordWriter knows the byte layout and gives out the ids.
 */
using System.Collections;
using System.Formats.Nrbf;
using System.Globalization;

namespace Vyx2.Creations;

/// <summary>Writes a document. Primitive values are written inside their owner; objects and arrays follow it, once each.</summary>
internal sealed class GraphWriter(RecordWriter records)
{
    /// <summary>
    /// Compares by reference, so equal but separate objects stay separate, while a shared or
    /// circular reference leads to one id.
    /// </summary>
    private readonly Dictionary<object, int> ids = new(ReferenceEqualityComparer.Instance);
    private readonly Queue<(object Value, Type Type)> waiting = [];

    public static byte[] Write(object root)
    {
        using var bytes = new MemoryStream();
        using (var records = new RecordWriter(bytes))
            new GraphWriter(records).WriteGraph(root);
        // Disposing the writer has flushed and closed the stream by now, but ToArray still works
        // on a closed MemoryStream.
        return bytes.ToArray();
    }

    /// <summary>The type under which a value is written. A read-only list is written as an array if it is one, and as a list otherwise.</summary>
    private static Type TypeOf(object? value, Type declared) =>
        value is not null && declared.IsGenericType && declared.GetGenericTypeDefinition() == typeof(IReadOnlyList<>)
            ? value is Array ? value.GetType() : typeof(List<>).MakeGenericType(declared.GenericTypeArguments)
            : declared;

    /// <summary>
    /// The copy gives the array the exact item type, which the stream records; Array.Copy unboxes
    /// the values on the way.
    /// </summary>
    private static Array ToArray(IEnumerable items, Type itemType)
    {
        var all = items.Cast<object?>().ToArray();
        var array = Array.CreateInstance(itemType, all.Length);
        Array.Copy(all, array, all.Length);
        return array;
    }

    /// <summary>
    /// The order of the cases matters: only what is no enumeration, engine value or generic type is
    /// looked up in DocumentClasses, and it must be listed there.
    /// </summary>
    private static IEnumerable<Member> MembersOf(object value, Type type)
    {
        if (type.IsEnum)
            return [new("value__", typeof(int), Convert.ToInt32(value, CultureInfo.InvariantCulture))];
        if (StoredValue.Find(type) is { } engineValue)
            return engineValue.Members.Zip(engineValue.Split(value), (name, number) => new Member(name, typeof(float), number));
        if (type.IsGenericType)
            return MembersOfCollection(value, type, type.GenericTypeArguments);

        (value as SerializableModel)?.SetVersionToLatest();
        // The version was set first, because the query reads it as a member. Members without a
        // getter are only read from old documents. Optional ones are left out when null, so two
        // objects of a class can differ in their members.
        return from member in DocumentClasses.Find(type)!.Members
               where member.Get is not null
               let content = member.Get!(value)
               where content is not null || !member.IsOptional
               select new Member(member.Name, TypeOf(content, member.Type), content);
    }

    private static IEnumerable<Member> MembersOfCollection(object value, Type type, Type[] arguments)
    {
        if (type.IsValueType)
            return [new("key", arguments[0], type.GetProperty("Key")!.GetValue(value)), new("value", arguments[1], type.GetProperty("Value")!.GetValue(value))];

        if (value is not IDictionary)
        {
            // The array has no spare capacity: a list of 3 gives 3 items and a _size of 3.
            var items = ToArray((IEnumerable)value, arguments[0]);
            return [new("_items", items.GetType(), items), new("_size", typeof(int), items.Length), new("_version", typeof(int), 0)];
        }

        var pairs = ToArray((IEnumerable)value, typeof(KeyValuePair<,>).MakeGenericType(arguments));
        Member[] head = [new("Version", typeof(int), 0), new("Comparer", typeof(IEqualityComparer<>).MakeGenericType(arguments[0]), null), new("HashSize", typeof(int), pairs.Length)];
        // GraphReader takes a missing KeyValuePairs for an empty dictionary.
        return pairs.Length == 0 ? head : [.. head, new("KeyValuePairs", pairs.GetType(), pairs)];
    }

    private void WriteGraph(object root)
    {
        // Refer gives the root the first id and queues it, so the header can name an object that
        // follows later.
        records.WriteHeader(Refer(root, root.GetType()));
        // Writing an object may queue more. The loop ends even for circular references, because
        // each object is queued only when it gets its id.
        while (waiting.TryDequeue(out var next))
        {
            if (next.Value is Array array)
                WriteArray(ids[array], array, next.Type.GetElementType()!);
            else
                WriteObject(ids[next.Value], next.Value, next.Type);
        }

        records.WriteRecord(SerializationRecordType.MessageEnd);
    }

    private int Refer(object value, Type declared)
    {
        if (!ids.TryGetValue(value, out var id))
        {
            ids[value] = id = records.NextId();
            // Collections keep the declared type, which TypeOf has already settled. Other objects
            // use their actual class, so a QuadElementModel in a list of UGCElementModel is
            // written with all its members.
            waiting.Enqueue((value, declared.IsGenericType || declared.IsArray ? declared : value.GetType()));
        }

        return id;
    }

    private void WriteObject(int id, object value, Type type)
    {
        var streamType = StreamType.Of(type);
        var members = MembersOf(value, type).ToArray();
        // The description names the members in the order in which the loop below writes their
        // values. Both must use the same array.
        records.BeginObject(id, streamType, [.. members.Select(member => (member.Name, StreamType.Of(member.Type)))]);
        foreach (var member in members)
            WriteValue(member.Value, member.Type);
    }

    private void WriteArray(int id, Array array, Type itemType)
    {
        records.BeginArray(id, StreamType.Of(itemType), array.Length);
        var nulls = 0;
        foreach (var item in array)
        {
            // The decoder does not accept runs of nulls in an array of arrays.
            if (item is null && !itemType.IsArray)
            {
                nulls++;
                continue;
            }

            // Nulls are counted until an item follows: for a, null, null, b this writes a, a run
            // of 2, then b.
            records.WriteNulls(nulls);
            nulls = 0;
            WriteValue(item, itemType);
        }

        // Writes the nulls at the end of the array, which no item follows.
        records.WriteNulls(nulls);
    }

    private void WriteValue(object? value, Type declared)
    {
        if (value is null)
        {
            records.WriteNulls(1);
        }
        else if (value.GetType().IsPrimitive)
        {
            // If the declared type is no primitive, such as object, the description cannot tell
            // the reader which primitive follows, so its code is written first.
            if (!declared.IsPrimitive)
            {
                records.WriteRecord(SerializationRecordType.MemberPrimitiveTyped);
                records.Write(StreamType.Of(value.GetType()).Primitive);
            }

            records.WritePrimitive(value);
        }
        else if (value is ValueType)
        {
            // A boxed struct has no lasting identity, so it is written in place with a new id each
            // time. Enumerations take this path too, since they do not count as primitive.
            WriteObject(records.NextId(), value, value.GetType());
        }
        else if (value is string text && !ids.ContainsKey(text))
        {
            // The text is written where it first occurs. Later uses of the same string instance
            // find its id and become references.
            records.WriteRecord(SerializationRecordType.BinaryObjectString, ids[text] = records.NextId());
            records.Write(text);
        }
        else
        {
            records.WriteRecord(SerializationRecordType.MemberReference, Refer(value, declared));
        }
    }

    private readonly record struct Member(string Name, Type Type, object? Value);
}
