using Engine.Content;

namespace Engine.Texts;

/// <summary>Some characters in a row that look the same, or one picture among them.</summary>
readonly record struct TextSpan(int From, int To, Color? Color, Picture? Picture);

/// <summary>Removes the tags from a rich text and remembers what they mean.</summary>
static class RichText
{
    /// <summary>Stands for a picture in the plain text.</summary>
    public const char PictureMark = '\uFFFC';

    public static (string Plain, List<TextSpan> Spans) Read(string text)
    {
        var plain = new System.Text.StringBuilder();
        var spans = new List<TextSpan>();
        var colors = new Stack<Color>();
        var begun = 0;
        void Close(Picture? picture = null)
        {
            if (plain.Length > begun) spans.Add(new(begun, plain.Length, colors.Count > 0 ? colors.Peek() : null, picture));
            begun = plain.Length;
        }
        for (var i = 0; i < text.Length; i++)
        {
            var end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            var tag = end < 0 ? default : text.AsSpan(i + 1, end - i - 1);
            if (tag.StartsWith("color=")) { Close(); colors.Push(Color.Of(tag[6..].ToString())); }
            else if (tag is "/color") { Close(); colors.TryPop(out _); }
            else if (tag.StartsWith("picture="))
            {
                Close();
                plain.Append(PictureMark);
                Close(Media.Find<Picture>(tag[8..].ToString()));
            }
            else { plain.Append(text[i]); continue; }
            i = end;
        }
        Close();
        return (plain.ToString(), spans);
    }
}
