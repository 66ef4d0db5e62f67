/*
 * Works in two passes that share a dictionary from originals to copies. CopyObjects creates the
 * whole tree and fills the dictionary; only then does CopySleeping copy the members of components,
 * so that a reference can lead to an object anywhere in the tree. Copy adds the placement in the
 * world and the activation, and sends configuration assets through CopyAsset instead. The
 * dictionary is not emptied, so copying the same scene object twice with one instance throws.
 */
using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Copies a tree of objects in its present state. It first creates all objects and components,
/// then copies the members that <see cref="AuthoredMembers"/> selects, and finally activates
/// the copy. References to objects inside the tree lead to their copies; all others are shared.
/// </summary>
internal sealed class TreeCopier
{
    private readonly Dictionary<EngineObject, EngineObject> copies = [];

    public T Copy<T>(T original, Transform? parent, (Vector3 Position, Quaternion Rotation)? place)
        where T : EngineObject
    {
        if (original is ConfigAsset asset)
            return (T)(EngineObject)CopyAsset(asset);

        var source = original as SceneObject ?? (original as Component)?.SceneObject
            ?? throw new ArgumentException($"{original} is no object of a scene.");
        var copy = CopySleeping(source, parent, App.Scenes.Active);
        // This comes after CopySleeping, where the copy takes over the original's placement, and
        // before activation, so that the copy is activated in its final place.
        if (place is var (position, rotation))
        {
            copy.Transform.Position = position;
            copy.Transform.Rotation = rotation;
        }

        copy.Announce(source.ActiveSelf);
        // The original may be a component or a transform; both have entries of their own.
        return (T)copies[original];
    }

    /// <summary>Copies a tree and leaves the copy inactive, because it becomes part of a larger tree.</summary>
    public SceneObject CopySleeping(SceneObject original, Transform? parent, Scene scene)
    {
        var copy = CopyObjects(original, parent, scene);
        try
        {
            foreach (var (from, to) in copies)
            {
                // Objects and transforms got their values in CopyObjects. CopyValue only looks
                // copies up, so the dictionary does not change during this loop.
                if (from is Component and not Transform)
                    CopyMembers(from, to);
            }
        }
        catch
        {
            copy.DestroyNow();
            throw;
        }

        return copy;
    }

    /// <summary>Returns the value that the copy gets in place of one of the original.</summary>
    public object? CopyValue(object? value)
    {
        switch (value)
        {
            case null:
                return null;
            case EngineObject reference:
                return copies.GetValueOrDefault(reference, reference);
            // Arrays must be handled before IList, which they also implement, because Add fails on
            // their fixed size. Clone is shallow, so the elements of a one-dimensional array are
            // replaced afterwards.
            case Array array:
                var copiedArray = (Array)array.Clone();
                for (var i = 0; i < copiedArray.Length && array.Rank == 1; i++)
                    copiedArray.SetValue(CopyValue(copiedArray.GetValue(i)), i);
                return copiedArray;
            case IList list:
                var copiedList = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                    copiedList.Add(CopyValue(item));
                return copiedList;
            case IDictionary dictionary:
                var copiedDictionary = (IDictionary)Activator.CreateInstance(dictionary.GetType())!;
                // Keys are carried over as they are; only values go through CopyValue.
                foreach (DictionaryEntry entry in dictionary)
                    copiedDictionary.Add(entry.Key, CopyValue(entry.Value));
                return copiedDictionary;
        }

        if (AuthoredMembers.IsPlain(value.GetType()))
            return value;

        // No constructor runs, so none without parameters is needed, and members that
        // AuthoredMembers does not select stay zero or null.
        var copy = RuntimeHelpers.GetUninitializedObject(value.GetType());
        CopyMembers(value, copy);
        return copy;
    }

    private SceneObject CopyObjects(SceneObject original, Transform? parent, Scene scene)
    {
        var copy = new SceneObject(original.Name, parent, scene, original.Transform is RectTransform)
        {
            Tag = original.Tag,
            Layer = original.Layer,
        };
        copies.Add(original, copy);
        copies.Add(original.Transform, copy.Transform);
        copy.Transform.TakePlacement(original.Transform);

        var components = original.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Engine.Transform)
                copies.Add(components[i], copy.AddComponent(components[i].GetType()));
        }

        var children = original.Transform.Children;
        // Children get their active state here; that of the topmost object is left to the caller.
        for (var i = 0; i < children.Count; i++)
            CopyObjects(children[i].SceneObject, copy.Transform, scene).SetActive(children[i].SceneObject.ActiveSelf);
        return copy;
    }

    private ConfigAsset CopyAsset(ConfigAsset original)
    {
        // Unlike in CopyValue a constructor runs, even a private one, so members that are not
        // copied keep their initial values.
        var copy = (ConfigAsset)Activator.CreateInstance(original.GetType(), nonPublic: true)!;
        copy.Name = original.Name;
        CopyMembers(original, copy);
        return copy;
    }

    private void CopyMembers(object from, object to)
    {
        foreach (var member in AuthoredMembers.Of(from.GetType()))
            member.Copy(from, to, this);
    }
}
