using System;
using System.Collections.Generic;

namespace Kettlehelm.Generators;

/// <summary>The messages of one .proto file.</summary>
sealed class MessageSchema
{
    public readonly List<MessageType> Types = new();
}

sealed class MessageType
{
    public string Name = "";
    public string Summary = "";

    /// <summary>0 for a record.</summary>
    public int Id;

    public readonly List<MessageField> Fields = new();
}

sealed class MessageField
{
    public FieldLabel Label;
    public string Type = "";
    public string Name = "";
    public int Tag;
    public string Summary = "";
}

enum FieldLabel
{
    Required,
    Optional,
    Repeated,
}

/// <summary>A mistake in a .proto file, with the line it stands in (from 0).</summary>
sealed class MessageSchemaException : Exception
{
    public readonly int Line;

    public MessageSchemaException(int line, string message)
        : base(message) => Line = line;
}
