/*
 * None marks a label that is agreed on, not a missing one.
 */
namespace Zephra.Social;

public enum SpecialRelationRequest
{
    None = 0,
    RequestIn = 1,
    RequestOut = 2,
}
