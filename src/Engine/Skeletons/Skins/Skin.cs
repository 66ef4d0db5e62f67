namespace Engine.Skeletons;

/// <summary>Attachments by slot and name, in the order in which they were added.</summary>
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

    /// <summary>All attachments of a slot: one for each of its states.</summary>
    public IEnumerable<Attachment> FindAll(string slot) => attachments.Where(entry => entry.Key.Slot == slot).Select(entry => entry.Value);

    /// <summary>Takes the very attachments of another skin, in place of those with the same keys.</summary>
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

    /// <summary>The copy can be coloured without touching this skin.</summary>
    public Skin Copy() => new(Name, attachments.Select(entry => KeyValuePair.Create(entry.Key, entry.Value.Copy())));

    public void RemoveWhere(Func<AttachmentKey, Attachment, bool> isUnwanted)
    {
        // Filled anew, because a dictionary puts later entries into the gaps of removed ones.
        var kept = attachments.Where(entry => !isUnwanted(entry.Key, entry.Value)).ToList();
        attachments.Clear();
        foreach (var (key, attachment) in kept)
            attachments.Add(key, attachment);
        MarkChanged();
    }

    /// <summary>Undoes <see cref="Append"/>.</summary>
    internal void Remove(Skin other) => RemoveWhere((key, attachment) => other.attachments.GetValueOrDefault(key) == attachment);

    private void MarkChanged()
    {
        Version++;
        App.Current?.Stage.MarkChanged();
    }
}
