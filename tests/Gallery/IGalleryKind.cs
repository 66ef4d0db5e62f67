namespace Gallery;

/// <summary>A kind of thing that the gallery can show, such as pages, templates or scenes.</summary>
internal interface IGalleryKind
{
    string Title { get; }

    IEnumerable<string> Names { get; }

    /// <summary>Puts the named thing on the stage; it may take frames to do so.</summary>
    Task Show(string name);
}
