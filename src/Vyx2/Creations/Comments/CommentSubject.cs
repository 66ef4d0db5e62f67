using Zephra.Creations;
using Zephra.Social;

namespace Vyx2.Creations;

/// <summary>The thing that comments are about.</summary>
/// <param name="Owner">The player who made it; null for news.</param>
/// <param name="ContentType">The kind of creation; null for news.</param>
/// <param name="Creation">The record that lists share; null if there is none.</param>
public sealed record CommentSubject(CommentEntityType EntityType, string Id, Profile? Owner = null, string? ContentType = null, UgcInfo? Creation = null);
