namespace LocalBackend.Creations;

/// <param name="Row">Grows with time.</param>
internal sealed record Comment(long Row, string Id, CommentThread Thread, string Author, string Text, DateTimeOffset Created, bool IsDeleted);
