using System.Text;

namespace Engine.Web;

/// <summary>Reads a script of one call, such as <c>switchVideoExternal('frogs', 12.5);</c>.</summary>
static class ScriptCall
{
    /// <summary>Texts come without their quotes, other values as they were written. The function is empty when this is not a call.</summary>
    public static (string Function, IReadOnlyList<string> Arguments) Read(string script)
    {
        var open = script.IndexOf('(');
        var close = script.LastIndexOf(')');
        if (open < 1 || close < open) return ("", []);
        var arguments = new List<string>();
        var (begun, depth) = (open + 1, 0);
        var quote = '\0';
        for (var i = begun; i <= close; i++)
        {
            var sign = script[i];
            if (quote != 0)
            {
                if (sign == '\\') i++;
                else if (sign == quote) quote = '\0';
            }
            else if (sign is '"' or '\'') quote = sign;
            else if (sign is '[' or '{' or '(') depth++;
            else if (i == close || sign == ',' && depth == 0)
            {
                if (script[begun..i].Trim() is { Length: > 0 } value) arguments.Add(Plain(value));
                begun = i + 1;
            }
            else if (sign is ']' or '}' or ')') depth--;
        }
        return (script[..open].Trim(), arguments);
    }

    static string Plain(string value)
    {
        if (value[0] is not ('"' or '\'')) return value;
        var plain = new StringBuilder();
        for (var i = 1; i < value.Length - 1; i++)
            plain.Append(value[i] != '\\' ? value[i] : value[++i] switch { 'n' => '\n', 'r' => '\r', var other => other });
        return plain.ToString();
    }
}
