namespace Engine.Skeletons;

/// <summary>A set of attachments, found by slot and name. They keep the order in which they were added.</summary>
public sealed class Skin
{
    private readonly Dictionary<AttachmentKey, Attachment> attachments;

    public Skin(string name)
        : this(name, [])
    {
    }

    internal Skin(string name, IEnumerable<KeyValuePair<AttachmentKey, Attachment>> attachments) => (Name, this.attachments) = (name, new(attachments));

    public string Name { get; }

    public IReadOnlyDictionary<AttachmentKey, Attachment> Attachments => attachments;

    public int Count => attachments.Count;

    internal int Version { get; private set; }

    public Attachment? Find(string slot, string name) => attachments.GetValueOrDefault(new AttachmentKey(slot, name));

    /// <summary>All attachments of a slot, one for each of its states.</summary>
    public IEnumerable<Attachment> FindAll(string slot) => attachments.Where(entry => entry.Key.Slot == slot).Select(entry => entry.Value);

    /// <summary>Adds the attachments of another skin without copying them. They replace attachments with the same slot and name.</summary>
    public void Append(Skin other)
    {
        foreach (var (key, attachment) in other.attachments)
            attachments[key] = attachment;
        MarkChanged();
    }

    public void Clear()
    {
        attachments.Clear();
        MarkChanged();
    }

    /// <summary>Copies the skin and its attachments, so that changing colours in the copy does not affect this skin.</summary>
    public Skin Copy() => new(Name, attachments.Select(entry => KeyValuePair.Create(entry.Key, entry.Value.Copy())));

    public void RemoveWhere(Func<AttachmentKey, Attachment, bool> isUnwanted)
    {
        // The dictionary is filled again, because it would put later entries into the gaps of removed ones and lose the order.
        var kept = attachments.Where(entry => !isUnwanted(entry.Key, entry.Value)).ToList();
        attachments.Clear();
        foreach (var (key, attachment) in kept)
            attachments.Add(key, attachment);
        MarkChanged();
    }

    /// <summary>Removes the attachments that <see cref="Append"/> has added from another skin.</summary>
    internal void Remove(Skin other) => RemoveWhere((key, attachment) => other.attachments.GetValueOrDefault(key) == attachment);

    private void MarkChanged()
    {
        Version++;
        App.Current?.Stage.MarkChanged();
    }
}
