using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Vyx2.Core;

/// <summary>Converts objects to dictionaries and lists for <see cref="JsonText"/>, and back. Only public fields are read and written.</summary>
public static class Reflection
{
    /// <summary>Returns a list for a collection, and a dictionary with the names and values of the fields for any other object.</summary>
    public static object? ToEnumerable(object? source) => source switch
    {
        null => null,
        IEnumerable elements => elements.Cast<object?>().Select(element => element is null || IsBuiltIn(element.GetType()) ? element : ToEnumerable(element)).ToList(),
        _ => FieldsOf(source).ToDictionary(NameOf, field => ToPlain(field.FieldType, field.GetValue(source))),
    };

    /// <summary>Sets the fields for which the dictionary has values. Values of the wrong type are reported and skipped; so are lists.</summary>
    public static void FromDictionary(object source, Dictionary<string, object?> dictionary)
    {
        foreach (var field in FieldsOf(source))
        {
            if (!dictionary.TryGetValue(NameOf(field), out var entry) || entry is null)
                continue;

            try
            {
                if (TryFromPlain(field.FieldType, entry, out var value))
                    field.SetValue(source, value);
            }
            catch (Exception e)
            {
                Report.Exception(e, $"Can't convert {entry} to {field.FieldType}. Property name: {field.Name}");
            }
        }
    }

    private static FieldInfo[] FieldsOf(object source) => source.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public);

    /// <summary>Returns the field's name in files. The fields of vectors and rotations have lower-case names there.</summary>
    private static string NameOf(FieldInfo field) =>
        field.DeclaringType!.Namespace == "System.Numerics" ? field.Name.ToLowerInvariant() : field.Name;

    private static bool IsBuiltIn(Type type) => type.Namespace == "System";

    private static object? ToPlain(Type type, object? value)
    {
        if (type.IsEnum)
            return Convert.ToInt32(value, CultureInfo.InvariantCulture);
        return IsBuiltIn(type) ? value : ToEnumerable(value);
    }

    private static bool TryFromPlain(Type type, object entry, out object? value)
    {
        value = null;
        if (type.IsEnum)
        {
            value = Enum.ToObject(type, int.Parse(Convert.ToString(entry, CultureInfo.InvariantCulture)!, CultureInfo.InvariantCulture));
        }
        else if (!IsBuiltIn(type))
        {
            if (entry is not Dictionary<string, object?> members)
                return false;

            value = Activator.CreateInstance(type)!;
            FromDictionary(value, members);
        }
        else
        {
            value = type.IsArray ? ToArray(type.GetElementType()!, (ICollection)entry) : Convert.ChangeType(entry, type, CultureInfo.InvariantCulture);
        }

        return true;
    }

    private static Array ToArray(Type elementType, ICollection elements)
    {
        var array = Array.CreateInstance(elementType, elements.Count);
        var at = 0;
        foreach (var element in elements)
            array.SetValue(Convert.ChangeType(element, elementType, CultureInfo.InvariantCulture), at++);
        return array;
    }
}
