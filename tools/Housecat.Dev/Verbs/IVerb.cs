using System.CommandLine;

namespace Housecat.Dev.Verbs;

/// <summary>One verb of <c>./dev.sh</c>. Every class in the tool that implements this is offered.</summary>
internal interface IVerb
{
    Command Describe();
}
