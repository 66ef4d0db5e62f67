namespace LocalBackend.Creations;

/// <param name="Row">Number of the comment, which is larger for newer ones.</param>
internal sealed record Comment(long Row, string Id, CommentThread Thread, string Author, string Text, DateTimeOffset Created, bool IsDeleted);
