/*
 * Adds nothing to ServiceBase except a distinct type for comments.
 */
using Zephra.Net;

namespace Zephra.Comments;

public sealed class CommentsService : ServiceBase;
