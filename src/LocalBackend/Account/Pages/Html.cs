/*
 * Builds the pages of the backend and keeps finished markup apart from plain text by type. Markup
 * comes from Of, which escapes what is inserted, and pieces are nested by passing one Html to
 * another call of Of, or combined by Join and List. Document puts title and body into the common
 * frame, and Page turns that into a reply.
 */
using System.Globalization;
using System.Net;
using System.Text;
using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>HTML text. Values that are inserted into it are escaped, unless they are HTML themselves.</summary>
internal sealed class Html
{
    /// <summary>
    /// Inserted as a value and not written into the frame, because string.Format would take its
    /// braces for placeholders.
    /// </summary>
    private const string Look = """
        body { margin: 0; padding: 6vh 16px; background: #FFF4E6; color: #3B2A4D; font: 18px/1.5 system-ui, sans-serif }
        main { max-width: 34em; margin: auto; padding: 16px 36px 28px; background: white; border: 3px solid; border-radius: 24px; overflow-wrap: anywhere }
        label, input { display: block; margin-bottom: 14px }
        input { box-sizing: border-box; width: 100%; padding: 10px 14px; border: 2px solid; border-radius: 12px; font: inherit }
        button, .button { display: inline-block; margin: 0 10px 10px 0; padding: 10px 28px; border: 3px solid; border-radius: 16px; background: #7FE0B8; color: inherit;
          font: inherit; font-weight: bold; text-decoration: none; cursor: pointer }
        .quiet { background: white }
        :focus-visible { outline: 3px solid #2F6FDE; outline-offset: 3px }
        details { margin-bottom: 20px }
        summary { cursor: pointer; text-decoration: underline }
        section { margin: 20px 0; padding: 4px 24px; background: #FFF4E6; border-radius: 16px }
        h1 { font-size: 1.6em; line-height: 1.25 }
        .price { font-size: 1.4em; font-weight: bold; text-align: right }
        .code { padding: 14px; background: #F7D774; border: 3px dashed; border-radius: 16px; font: bold 1.5em monospace; text-align: center; user-select: all }
        .problem { color: #C2304A; font-weight: bold }
        """;

    private readonly string markup;

    /// <summary>
    /// Escapes nothing. It is private so that other classes have to go through Of.
    /// </summary>
    private Html(string markup) => this.markup = markup;

    public static Html None { get; } = new("");

    /// <summary>
    /// The compiler hands over the text with numbered gaps and the values separately, so each value
    /// can be escaped before string.Format joins them. "R&amp;B" becomes "R&amp;amp;B", null
    /// becomes empty, and an Html goes in as it is, which avoids escaping twice. Values are already
    /// strings by then, so a number format in a gap has no effect.
    /// </summary>
    public static Html Of(FormattableString text) => new(string.Format(
        CultureInfo.InvariantCulture,
        text.Format,
        [.. text.GetArguments().Select(value => value is Html html ? html.markup : WebUtility.HtmlEncode(Convert.ToString(value, CultureInfo.InvariantCulture)))]));

    public static Html Join(IEnumerable<Html> parts) => new(string.Concat(parts.Select(part => part.markup)));

    public static Html List(IEnumerable<string> points) => Of($"<ul>{Join(points.Select(point => Of($"<li>{point}</li>")))}</ul>");

    public static string Document(string title, Html body, string language = "en") => Of($"""
        <!doctype html>
        <html lang="{language}">
        <head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>{title}</title><style>{new Html(Look)}</style></head>
        <body><main><h1>{title}</h1>
        {body}
        </main></body>
        </html>
        """).markup;

    /// <summary>Makes a whole page. The browser must neither store nor pass on its address, which may contain a secret.</summary>
    public static Reply Page(string title, Html body, int status = 200, string language = "en") =>
        new Reply(status, "text/html; charset=utf-8", Encoding.UTF8.GetBytes(Document(title, body, language)))
            .With("Cache-Control", "no-store")
            .With("Referrer-Policy", "no-referrer");
}
