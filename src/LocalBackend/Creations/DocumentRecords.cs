/*
 * Reads typed values from NRBF class records through Raw, which turns a missing member into null
 * so that the extension methods need only test the type.
 */
using System.Formats.Nrbf;

namespace LocalBackend.Creations;

/// <summary>Reads members of the objects in a document. A member that is missing or has another type gives null.</summary>
internal static class DocumentRecords
{
    public static string? Text(this ClassRecord record, string member) => Raw(record, member) switch
    {
        PrimitiveTypeRecord { Value: string text } => text,
        var raw => raw as string,
    };

    public static T? Value<T>(this ClassRecord record, string member)
        where T : struct => Raw(record, member) switch
    {
        PrimitiveTypeRecord { Value: T value } => value,
        T value => value,
        _ => null,
    };

    public static ClassRecord? Part(this ClassRecord record, string member) => Raw(record, member) as ClassRecord;

    /// <summary>
    /// The _items array of a serialized List is its buffer, so a list of 3 with room for 4 ends in
    /// a null that callers must skip.
    /// </summary>
    public static SerializationRecord?[] List(this ClassRecord record, string member) =>
        Part(record, member) is { } list && Raw(list, "_items") is SZArrayRecord<SerializationRecord> items ? items.GetArray() : [];

    private static object? Raw(ClassRecord record, string member) => record.HasMember(member) ? record.GetRawValue(member) : null;
}
