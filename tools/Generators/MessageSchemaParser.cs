using System.Collections.Generic;
using System.Globalization;
using System.Linq;

namespace Kettlehelm.Generators;

/// <summary>
/// Reads the part of proto2 that the messages use: flat messages of labelled fields, the option "id", reserved tags.
/// The comment above a message and the one behind a field become their summaries.
/// </summary>
sealed class MessageSchemaParser
{
    readonly List<Token> tokens = new();
    readonly Dictionary<int, string> comments = new();
    int next;

    MessageSchemaParser(string text)
    {
        var lines = text.Replace("\r", "").Split('\n');
        for (var line = 0; line < lines.Length; line++)
            Tokenize(lines[line], line);
    }

    public static MessageSchema Parse(string text)
    {
        var parser = new MessageSchemaParser(text);
        var schema = new MessageSchema();
        while (parser.next < parser.tokens.Count)
        {
            if (parser.Peek == "message")
                schema.Types.Add(parser.ParseMessage());
            else
                parser.SkipStatement();
        }
        return schema;
    }

    string Peek => next < tokens.Count ? tokens[next].Text : "";

    MessageType ParseMessage()
    {
        var line = tokens[next].Line;
        Take("message");
        var type = new MessageType { Name = TakeWord(), Summary = CommentAbove(line) };
        var reserved = new HashSet<int>();
        Take("{");
        while (Peek != "}")
        {
            if (Peek == "option")
                type.Id = ParseId();
            else if (Peek == "reserved")
                ParseReserved(reserved);
            else
                type.Fields.Add(ParseField());
        }
        Take("}");
        CheckTags(type, reserved, line);
        return type;
    }

    int ParseId()
    {
        Take("option");
        Take("(");
        Take("id");
        Take(")");
        Take("=");
        var id = TakeNumber();
        Take(";");
        return id;
    }

    void ParseReserved(HashSet<int> reserved)
    {
        do
        {
            next++;
            var first = TakeNumber();
            var last = first;
            if (Peek == "to")
            {
                next++;
                last = TakeNumber();
            }
            reserved.UnionWith(Enumerable.Range(first, last - first + 1));
        } while (Peek == ",");
        Take(";");
    }

    MessageField ParseField()
    {
        var line = next < tokens.Count ? tokens[next].Line : 0;
        var label = TakeWord() switch
        {
            "required" => FieldLabel.Required,
            "optional" => FieldLabel.Optional,
            "repeated" => FieldLabel.Repeated,
            var other => throw new MessageSchemaException(line, $"\"{other}\" is no label"),
        };
        var field = new MessageField
        {
            Label = label,
            Type = TakeWord(),
            Name = TakeWord(),
        };
        Take("=");
        field.Tag = TakeNumber();
        Take(";");
        if (comments.TryGetValue(line, out var comment))
            field.Summary = comment;
        return field;
    }

    static void CheckTags(MessageType type, HashSet<int> reserved, int line)
    {
        var last = 0;
        foreach (var field in type.Fields)
        {
            if (field.Tag <= last)
                throw new MessageSchemaException(line, $"the tags of {type.Name} do not ascend at {field.Name}");
            if (reserved.Contains(field.Tag))
                throw new MessageSchemaException(line, $"{type.Name}.{field.Name} has a reserved tag");
            last = field.Tag;
        }
    }

    string CommentAbove(int line)
    {
        var first = line;
        while (comments.ContainsKey(first - 1) && !tokens.Any(token => token.Line == first - 1))
            first--;
        return string.Join(" ", Enumerable.Range(first, line - first).Select(l => comments[l]));
    }

    void SkipStatement()
    {
        var depth = 0;
        do
        {
            var text = tokens[next++].Text;
            if (text == "{")
                depth++;
            if (text == "}" && --depth == 0)
                return;
            if (text == ";" && depth == 0)
                return;
        } while (next < tokens.Count);
    }

    void Take(string expected)
    {
        if (Peek != expected)
            throw Error($"\"{expected}\" expected, not \"{Peek}\"");
        next++;
    }

    string TakeWord()
    {
        var word = Peek;
        if (word.Length == 0 || !IsWordCharacter(word[0]))
            throw Error($"a name expected, not \"{word}\"");
        next++;
        return word;
    }

    int TakeNumber()
    {
        if (!int.TryParse(Peek, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            throw Error($"a number expected, not \"{Peek}\"");
        next++;
        return number;
    }

    MessageSchemaException Error(string message) =>
        new(
            next < tokens.Count ? tokens[next].Line
                : tokens.Count == 0 ? 0
                : tokens[tokens.Count - 1].Line,
            message
        );

    void Tokenize(string text, int line)
    {
        for (var i = 0; i < text.Length; )
        {
            if (char.IsWhiteSpace(text[i]))
            {
                i++;
                continue;
            }
            if (text[i] == '/' && i + 1 < text.Length && text[i + 1] == '/')
            {
                comments[line] = text.Substring(i + 2).Trim();
                return;
            }
            var start = i++;
            if (text[start] == '"')
            {
                while (i < text.Length && text[i++] != '"') { }
            }
            else if (IsWordCharacter(text[start]))
            {
                while (i < text.Length && (IsWordCharacter(text[i]) || text[i] == '.'))
                    i++;
            }
            tokens.Add(new Token(text.Substring(start, i - start), line));
        }
    }

    static bool IsWordCharacter(char c) => char.IsLetterOrDigit(c) || c == '_';

    readonly struct Token
    {
        public readonly string Text;
        public readonly int Line;

        public Token(string text, int line)
        {
            Text = text;
            Line = line;
        }
    }
}
